using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Drops a power's object from orbit where the user clicks.</summary>
internal sealed class InapBombTemplateSceneScript : Component
{
    public Template bombController = null!;

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Mouse1, "something falls from orbit", Drop);

    private void Drop()
    {
        if (TrialField.Bring(bombController, TrialField.Pointer) is { Exists: true } launcher) launcher.Get<OrbitalObjectsLauncherController>()!.Init();
    }
}
