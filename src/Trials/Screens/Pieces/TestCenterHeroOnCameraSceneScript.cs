using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Connects the panel to a hero who is already in the scene. Clicking his face moves the camera to him.</summary>
internal sealed class TestCenterHeroOnCameraSceneScript : Component
{
    public HeroSquadBehaviour heroSquad = null!;

    protected override void OnStart()
    {
        heroSquad.SpawnUnits(); // normally whoever brings a squad does this
        heroSquad.Init();
        UniqueGameObjects.GetMainHeroPortrait()!.SetHeroSquad(UniqueGameObjects.GetMainPlayer()!, heroSquad, Utils.GetTestHeroData()!);
    }
}
