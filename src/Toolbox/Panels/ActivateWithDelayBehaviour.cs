namespace Quellmarch.Toolbox;

/// <summary>Disables a component at the start and enables it again a few frames later.</summary>
public sealed class ActivateWithDelayBehaviour : Component
{
    [Authored] private Component behaviourToActivate = null!;
    [Authored] private int framesToActivate;

    protected override void OnStart() => Work.Start(this, Activate());

    private IEnumerator<Wait> Activate()
    {
        behaviourToActivate.Enabled = false;
        for (var i = 0; i < framesToActivate; i++) yield return Wait.Frame;
        behaviourToActivate.Enabled = true;
    }
}
