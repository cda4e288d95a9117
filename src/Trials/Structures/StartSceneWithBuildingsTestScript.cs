using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>A refinery that has a tower, a site for a second one and a radar from the beginning.</summary>
internal sealed class StartSceneWithBuildingsTestScript : TouchBehaviour
{
    [NameOf("object")] private const string Place = "Checkpoint";
    private const string Refinery = "MainRefinery";

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch) { }

    public override bool SwallowTouches() => false;

    protected override void OnStart()
    {
        GenericLogic.RenameRefineryInCheckpoint(Place, Refinery);
        GenericLogic.BuildArmyTowerMinigun(Refinery);
        GenericLogic.BuildArmyTowerHolder(Refinery);
        GenericLogic.BuildArmyRadar(Refinery);
    }
}
