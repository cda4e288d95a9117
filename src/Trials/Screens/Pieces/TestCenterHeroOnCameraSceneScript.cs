using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Binds the panel to a hero who stands in the scene already: a click on his face brings the camera to him.</summary>
internal sealed class TestCenterHeroOnCameraSceneScript : Component
{
    public HeroSquadBehaviour heroSquad = null!;

    protected override void OnStart()
    {
        heroSquad.SpawnUnits(); // who brings a squad fills it
        heroSquad.Init();
        UniqueGameObjects.GetMainHeroPortrait()!.SetHeroSquad(UniqueGameObjects.GetMainPlayer()!, heroSquad, Utils.GetTestHeroData()!);
    }
}
