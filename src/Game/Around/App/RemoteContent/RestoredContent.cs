using Quellmarch.Engine.Storage;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.App;

/// <summary>Adds the content sent by a server to the savegame: either all of it within one frame, or nothing.</summary>
internal sealed class RestoredContent(GameManager game)
{
    /// <summary>The savegame that was replaced last, so that the makers can help if a player wants it back.</summary>
    public const string SpareCopyKey = "Quellmarch.Savegames.beforeRestore";

    private readonly SavegameJsonSerializer serializer = new();
    private readonly ISavegamesManager savegames = game.GetSavegames();

    /// <summary>What the player has gained, without the stages.</summary>
    public List<Reward> Rewards { get; } = [];

    /// <summary>Returns false if something went wrong. Then the savegame is unchanged and the same link can be used again.</summary>
    public bool Grant(RestoreContent content)
    {
        var before = serializer.ToJson(savegames.GetCurrentSavegame());
        try
        {
            if (content.deleteSavegame) BeginAnew(before);
            foreach (var hero in content.heroes) GrantHero(hero);
            GrantMoney(RewardType.Credits, content.extraCredits);
            GrantMoney(RewardType.Techpoints, content.extraTechpoints);
            var stages = game.GetStagesManager();
            var campaign = stages.GetCampaignDefinition();
            for (var number = 1; number <= Math.Min(content.lastCampaignStage, campaign.GetStagesCount()); number++)
                stages.CompleteStage(campaign.GetStageDefinitionByNumber(number));
            savegames.GetCurrentSavegame().GetConsumedContent().Consume(new Content { token = content.Token });
            savegames.SaveSavegame();
            return true;
        }
        catch (Exception e)
        {
            EngineLog.Log($"Failed restoring content: {e.Message}");
            Rewards.Clear();
            serializer.FromJson(before, savegames.GetCurrentSavegame());
            savegames.SaveSavegame();
            return false;
        }
    }

    /// <summary>The list of used links is kept.</summary>
    private void BeginAnew(string before)
    {
        var old = savegames.GetCurrentSavegame().GetSavegameData();
        StoredSettings.SetText(SpareCopyKey, before);
        savegames.DeleteSavegame();
        var next = savegames.GetCurrentSavegame();
        next.SetSelectedDifficulty(GameDifficulty.Normal);
        next.GetSavegameData().playedTimeSeconds = old.playedTimeSeconds;
        next.GetSavegameData().consumedContent.consumedContents.AddRange(old.consumedContent.consumedContents);
    }

    private void GrantHero(string? hero)
    {
        if (hero != null && game.GetHeroesManager().ExistsHero(hero))
            Provide(new RewardImpl { rewardType = RewardType.Hero, identifier = hero, count = 1 });
        else Log.Warning("A gift names a hero whom this version doesn't know; he is left out");
    }

    private void GrantMoney(RewardType kind, int count)
    {
        if (count > 0) Provide(new RewardImpl { rewardType = kind, count = count });
    }

    private void Provide(Reward reward)
    {
        game.RewardsProvider.ProvideReward(reward);
        Rewards.Add(reward);
    }
}
