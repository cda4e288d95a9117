/*
 * Takes one more indicator from PoolManager at each press and shows it on the one assigned target,
 * leaving the earlier indicators as they are.
 */
using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

internal sealed class IndicatorsTestSceneScript : Component
{
    /// <summary>Has a <see cref="SelectionSquareIndicatorScript"/>.</summary>
    public Template indicatorTemplate = null!;
    public TargetableBehaviour target = null!;

    protected override void OnStart() => TrialKeys.Of(this).Pressed(Key.Mouse0, "corners around him, once more with each click",
        () => PoolManager.Spawn(indicatorTemplate)!.Get<SelectionSquareIndicatorScript>()!.Show(target));
}
