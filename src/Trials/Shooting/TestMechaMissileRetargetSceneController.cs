namespace Quellmarch.Developer;

/// <summary>Units have almost endless health, so that missiles can be observed.</summary>
internal sealed class TestMechaMissileRetargetSceneController : BaseTestSceneScript
{
    protected override void OnStart()
    {
        base.OnStart();
        LastingUnits.Strengthen();
    }
}
