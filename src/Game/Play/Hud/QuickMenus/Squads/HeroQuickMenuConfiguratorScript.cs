using Quellmarch.Meta;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>The hero's menu, with the recall at the top and his powers at the sides.</summary>
public sealed class HeroQuickMenuConfiguratorScript : QuickMenuConfiguratorScript
{
    private const string Round = "_round"; // the same icon on its own disc

    private readonly List<QuickMenuUsePowerScript> powerScripts = [];
    private QuickMenuHeroRecallSquadScript quickMenuRecallScript = null!;

    public override void ConfigureSquad(SquadBehaviour squad)
    {
        var look = squad.GetSquadUnit(0) is { Exists: true } hero && hero.Get<GameSettingsConfigurationScript>() is { } settings
            ? Utils.GetHeroConfiguration(settings.ConfigurationKey) : null;
        for (var i = 0; i < powerScripts.Count; i++)
        {
            powerScripts[i].Configure(squad, i);
            if (look != null && i < look.powers.Count) powerScripts[i].mainSprite = look.powers[i].spriteEnabled.Replace(Round, "");
        }
        quickMenuRecallScript.squad = squad;
        quickMenuRecallScript.SetCustomButtonPosition(0, 84);
        powerScripts[0].SetCustomButtonPosition(-58, 43);
        powerScripts[1].SetCustomButtonPosition(58, 43);
    }

    protected override void OnCreate()
    {
        Object.GetAll(powerScripts);
        quickMenuRecallScript = Get<QuickMenuHeroRecallSquadScript>()!;
    }
}
