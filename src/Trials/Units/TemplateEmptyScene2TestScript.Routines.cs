using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

// Tests that take some time, started with the panel's buttons.
internal sealed partial class TemplateEmptyScene2TestScript
{
    private const float Way = 100;

    public Template shockerTemplate = null!;

    private int testedRoutine;

    protected override void AddTo(DebugPanelScript panel)
    {
        panel.AddButton("Shockers", _ => Work.Start(this, TestShocker()));
        panel.AddButton("Stop routines", _ => Work.Start(this, TestRoutine()));
    }

    /// <summary>One shocker digs itself in and dies on its way. A second one is beamed in while it is already supposed to leave.</summary>
    private IEnumerator<Wait> TestShocker()
    {
        var first = SendShocker();
        yield return Wait.Seconds(2);
        if (first != null) first.Get<HealthBehaviour>()!.ForceKill();
        yield return Wait.Seconds(2);
        if (SendShocker() is { Exists: true } second) TrialBeams.BeamIn(second);
    }

    /// <summary>A stopped routine must not continue, even if it is stopped twice.</summary>
    private IEnumerator<Wait> TestRoutine()
    {
        testedRoutine = Work.Start(this, MyRoutine());
        Work.Cancel(testedRoutine);
        Work.Cancel(testedRoutine);
        testedRoutine = Work.Start(this, MyRoutine());
        yield return Wait.Seconds(2);
        Work.Cancel(testedRoutine);
    }

    private static IEnumerator<Wait> MyRoutine()
    {
        yield return Wait.Frame;
        yield return Wait.Seconds(1);
    }

    private SceneObject? SendShocker()
    {
        var place = Transform.Position.ToVector2();
        var shocker = TrialField.Bring(shockerTemplate, place);
        if (shocker != null) shocker.Get<NavMovementBase>()!.SetDestination(place + new Vector2(Way, 0));
        return shocker;
    }
}
