using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Squads and a hero for testing control groups: Ctrl and a number create a group, and the number alone selects it.</summary>
internal sealed class ControlGroupsTestSceneScript : SquadsWithHero
{
    protected override void OnStart()
    {
        base.OnStart();
        UniqueGameObjects.GetPowersUI()?.Configure(GameManager.GetInstance().GetSavegames().GetCurrentSavegame().GetSavegamePowers().GetSelectedPowers());
        var portrait = UniqueGameObjects.GetMainHeroPortrait()!;
        portrait.SetHeroSquad((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, heroSquad, Utils.GetTestHeroData()!);
        portrait.Ready();
    }
}
