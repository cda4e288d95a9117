using Quellmarch.Combat;
using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>Reaches as far as another object does.</summary>
public class RangeProviderDelegate : Component, RangeProvider
{
    public SceneObject providerObject = null!;

    private RangeProvider rangeProvider = null!;

    public float GetEffectiveRange() => rangeProvider.GetEffectiveRange();

    protected override void OnCreate() => rangeProvider = providerObject.Get<RangeProvider>()!;
}
