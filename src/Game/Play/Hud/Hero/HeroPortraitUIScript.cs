using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Heroes;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>The hero's corner of the HUD: his face, his health and a button for each of his powers.</summary>
[Requires(typeof(HudAnimationScript))]
public sealed class HeroPortraitUIScript : HeroPortrait
{
    public SceneObject model = null!;

    /// <summary>Calls him home.</summary>
    public Button recallButton = null!;

    private const float RecallFadeSeconds = 0.15f;

    private readonly List<HeroPortraitUIPowerScript> powers = [];
    private readonly HeroPermissions permissions = new(); // also apply to a later hero
    private HeroPortraitUIPortraitScript portrait = null!;
    private HeroPortraitUILifebarScript lifebar = null!;
    private HudAnimationScript hudAnimationScript = null!;
    private HeroSquadBehaviour? heroSquad;
    private ArmyPlayerController? player;
    private HealthBehaviour? health; // the next three belong to the hero
    private RespawnActionScript? respawn;
    private RecallActionScript? recall;

    /// <summary>True while the hero has fallen and can't land yet.</summary>
    public bool IsComingBack => respawn != null && health != null && !health.IsAlive() && !hudAnimationScript.IsHidden;

    /// <summary>The hero is on the field with his powers.</summary>
    public override void SetHeroSquad(PlayerControllerBase player, HeroSquadBehaviour heroSquad, HeroConfigurationData heroData)
    {
        Forget();
        var hero = heroSquad.GetHeroUnit()!;
        (this.heroSquad, this.player) = (heroSquad, player as ArmyPlayerController);
        heroSquad.Permissions = permissions;
        (health, respawn, recall) = (hero.Get<HealthBehaviour>()!, hero.Get<RespawnActionScript>(), hero.Get<RecallActionScript>());
        health.EventDeath.Add(OnHeroDeath);
        if (respawn != null) respawn.EventRespawned.Add(OnHeroRespawned);
        if (recall != null) recall.EventOnRecall.Add(OnHeroRecalled);
        player.EventSquadDeployed.Add(OnSquadDeployed);
        lifebar.SetHealth(health);
        for (var i = 0; i < powers.Count; i++)
        {
            powers[i].Object.SetActive(i < heroData.powers.Count);
            if (i < heroData.powers.Count) powers[i].SetHeroSkill(hero, i, heroData.powers[i]);
        }
        OpenPowers();
        portrait.SetHeroSquad(heroSquad, heroData);
    }

    /// <summary>Has the same effect as clicking his portrait.</summary>
    public void SelectHero() => portrait.OnSelected();

    /// <summary>Shows the same effect as a hit.</summary>
    public void DoDamageFeedback() => portrait.DoDamageFeedback();

    public override void DisableAllPowers()
    {
        permissions.ForbidPowers();
        foreach (var power in powers) power.Postpone();
    }

    public override void EnableAllPowers()
    {
        permissions.AllowPowers();
        OpenPowers();
    }

    public override void EnablePower(int powerIndex)
    {
        permissions.AllowPower(powerIndex);
        powers[powerIndex].Open();
    }

    public override HeroPortraitUIPowerScript? GetPower(int index) => index < powers.Count ? powers[index] : null;

    public override void CollectHeroPowerPositions(List<SceneObject> positions)
    {
        foreach (var power in powers) positions.Add(power.Object);
    }

    public override void DisableHeroHud()
    {
        hudAnimationScript.Hide(animate: false);
        hudAnimationScript.AnimationEnabled = false;
    }

    public override void EnableHeroHud() => hudAnimationScript.AnimationEnabled = true;

    public override void ShowHud() => hudAnimationScript.Show();

    public override void Ready() { }

    public override void EnterAliveState() { }

    public override bool IsRecallEnabled() => Works(recallButton);
    public override bool IsDeployEnabled() => Works(portrait.deployButton);
    public override bool IsDeployCancelEnabled() => Works(portrait.deployCancelButton);
    public override bool IsDeploySelected() => portrait.IsDeploySelected();

    public override void EnableRecall()
    {
        permissions.AllowRecall();
        recallButton.Object.SetActive(permissions.MayGoHome);
    }

    public override void DisableRecall()
    {
        permissions.ForbidRecall();
        recallButton.Object.SetActive(false);
    }

    public override void DisableRecallPermanently()
    {
        permissions.ForbidRecallForGood();
        DisableRecall();
    }

    public override void DeployHero(Vector2 position) => portrait.DeployHero(position);

    public override void ValidatePositionAndDeployHero(Vector2 position) => portrait.ValidatePositionAndDeployHero(position);

    /// <summary>Called by the recall button.</summary>
    public void OnRecallHero()
    {
        if (heroSquad != null && heroSquad.CanRecall()) heroSquad.Recall();
    }

    public void OnDeploySelected() => portrait.OnDeploySelected();

    public void OnDeployCancel() => portrait.OnDeployCancel();

    protected override void OnCreate()
    {
        portrait = model.GetInChildren<HeroPortraitUIPortraitScript>()!;
        lifebar = model.GetInChildren<HeroPortraitUILifebarScript>()!;
        hudAnimationScript = Get<HudAnimationScript>()!;
        model.GetAllInChildren(powers);
        recallButton.Clicked.Add(OnRecallHero);
    }

    protected override void OnDestroy() => Forget();

    private static bool Works(Button? button) => button != null && button.Object.ActiveInScene && button.Interactable;

    private void OpenPowers()
    {
        for (var i = 0; i < powers.Count; i++)
            if (permissions.MayUse(i)) powers[i].Open();
    }

    private void ClosePowers()
    {
        foreach (var power in powers) power.Close();
    }

    private void OnHeroDeath(HealthBehaviour hero)
    {
        HideRecall();
        ClosePowers();
    }

    private void OnHeroRespawned(SceneObject hero) => OpenPowers();

    private void OnHeroRecalled(SceneObject hero) => HideRecall();

    private void OnSquadDeployed(SquadBehaviour squad)
    {
        if (squad == heroSquad) ShowRecall();
    }

    private void HideRecall()
    {
        recallButton.Interactable = false;
        SetRecallExplained(false);
        Work.Cancel(recallButton.Object);
        Tween.Alpha(recallButton.Object, 0, RecallFadeSeconds).On(recallButton.Get<CanvasGroup>()!);
    }

    /// <summary>The pointer is often still on the button when that disappears.</summary>
    private void SetRecallExplained(bool explained) => recallButton.Get<HotkeyViewElementScript>()?.Enabled = explained;

    /// <summary>Not before he is allowed to leave again.</summary>
    private void ShowRecall()
    {
        SetRecallExplained(true);
        Work.Cancel(recallButton.Object);
        Tween.Alpha(recallButton.Object, 1, RecallFadeSeconds).On(recallButton.Get<CanvasGroup>()!)
            .Delay(player == null ? 0 : player.recallAfterDeploySquadCooldown.total).OnComplete(LetRecall);
    }

    private void LetRecall() => recallButton.Interactable = true;

    private void Forget()
    {
        if (health != null) health.EventDeath.Remove(OnHeroDeath);
        if (respawn != null) respawn.EventRespawned.Remove(OnHeroRespawned);
        if (recall != null) recall.EventOnRecall.Remove(OnHeroRecalled);
        if (player != null) player.EventSquadDeployed.Remove(OnSquadDeployed);
    }
}
