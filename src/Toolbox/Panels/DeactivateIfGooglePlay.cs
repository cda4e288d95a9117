namespace Quellmarch.Toolbox;

/// <summary>Marks objects that one store doesn't allow. All of our editions follow its rules.</summary>
public sealed class DeactivateIfGooglePlay : Component
{
    protected override void OnCreate() => Object.SetActive(false);
}
