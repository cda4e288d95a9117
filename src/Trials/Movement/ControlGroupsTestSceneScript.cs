using Quellmarch.Army;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Squads and a hero for testing control groups: Ctrl and a number create a group, and the number alone selects it.</summary>
internal sealed class ControlGroupsTestSceneScript : BaseTestSceneScript
{
    public HeroSquadBehaviour heroSquad = null!;
    public SquadBehaviour[] squads = [];

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var squad in squads) squad.SpawnUnits();
        heroSquad.SpawnUnits();
        UniqueGameObjects.GetPowersUI()?.Configure(GameManager.GetInstance().GetSavegames().GetCurrentSavegame().GetSavegamePowers().GetSelectedPowers());
        var (player, portrait) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, UniqueGameObjects.GetMainHeroPortrait()!);
        portrait.SetHeroSquad(player, heroSquad, Utils.GetTestHeroData()!);
        portrait.Ready();
        player.SetMainHeroSquad(heroSquad);
    }
}
