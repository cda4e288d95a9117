using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Has the same range as a different object.</summary>
public sealed class RangeProviderDelegate : Component, RangeProvider
{
    public SceneObject providerObject = null!;

    private RangeProvider rangeProvider = null!;

    public float GetEffectiveRange() => rangeProvider.GetEffectiveRange();

    protected override void OnCreate() => rangeProvider = providerObject.Get<RangeProvider>()!;
}
