using Quellmarch.Battlefield;

namespace Quellmarch.Effects;

/// <summary>The radar's mark below a unit, scaled to the unit's size.</summary>
public sealed class ArmyRadarFx : Component
{
    private static readonly Vector3 topPlace = new(15, 20, 0);

    public UnitSize size;
    public SceneObject fxBase = null!;
    public SceneObject fxTop = null!;

    public void SetSize(UnitSize size)
    {
        this.size = size;
        var scale = size is UnitSize.Small or UnitSize.Medium ? 0.5f : 1;
        fxBase.Transform.LocalScale = new Vector3(scale, scale, 0);
        fxTop.Transform.LocalPosition = topPlace;
    }

    protected override void OnStart() => SetSize(size);
}
