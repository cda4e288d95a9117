using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Heroes that trials place as squads, without a stage that would deploy them.</summary>
internal static class TrialHeroes
{
    /// <summary>Makes the hero in the scene the player's own, and shows him on the panel. Null if the scene has none.</summary>
    public static HeroSquadBehaviour? Lead(string heroKey)
    {
        var squad = SceneObject.FindFirst<HeroSquadBehaviour>();
        if (squad != null) Lead(squad, Utils.GetHeroConfiguration(heroKey)!);
        return squad;
    }

    public static void Lead(HeroSquadBehaviour squad, HeroConfigurationData look)
    {
        squad.SpawnUnits();
        squad.Init();
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        player.SetMainHeroSquad(squad);
        var portrait = UniqueGameObjects.GetMainHeroPortrait();
        if (portrait == null) return;
        portrait.SetHeroSquad(player, squad, look);
        portrait.Ready();
    }

    public static void Recharge()
    {
        var powers = new List<HeroPowerBehaviour>();
        SceneObject.FindAll(powers);
        foreach (var power in powers) power.Recharge();
    }
}
