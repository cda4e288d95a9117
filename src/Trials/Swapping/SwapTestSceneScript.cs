using Quellmarch.Battlefield;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>One unit is replaced by a second one under fire, and the next time the other way around.</summary>
internal sealed class SwapTestSceneScript : Component
{
    private const float Duration = 3;

    public SceneObject sourceUnit = null!;
    public SceneObject targetUnit = null!;
    public Template swapEffectTemplate = null!;

    protected override void OnStart()
    {
        targetUnit.SetActive(false);
        LastingEnemy.Prepare();
        TrialKeys.Of(this).Released(Key.Mouse1, "one soldier gives way to the other", Swap);
    }

    private void Swap()
    {
        var o = new SceneObject("Swap");
        var (swap, vision) = (o.Add<SwapUnitControllerScript>(), o.Add<FixedUnitVisionScript>());
        var source = sourceUnit.GetTargetable()!;
        vision.SetPlayer(source.player);
        vision.visionRange = source.visionRange / 2;
        swap.swapEffectTemplate = swapEffectTemplate;
        swap.EventSwapUnitCompleted.Add(_ =>
        {
            (sourceUnit, targetUnit) = (targetUnit, sourceUnit);
            o.Destroy();
        });
        swap.Swap(sourceUnit.GetUnit()!, targetUnit.GetUnit()!, Duration);
    }
}
