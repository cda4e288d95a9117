using Quellmarch.Engine;

namespace Quellmarch.App;

/// <summary>For what the edition of one store mustn't show. All our editions keep to its rules.</summary>
public sealed class DeactivateIfGooglePlay : Component
{
    protected override void OnCreate() => Object.SetActive(false);
}
