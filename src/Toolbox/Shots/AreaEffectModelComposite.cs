using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Combines several models. The callback comes from the first one.</summary>
public sealed class AreaEffectModelComposite : AreaEffectModel
{
    public AreaEffectModel[] models = [];

    public override void Show(AreaEffectBehaviour areaEffect, Action<AreaEffectModel>? onComplete)
    {
        for (var i = 0; i < models.Length; i++) models[i].Show(areaEffect, i == 0 ? onComplete : null);
    }

    public override void Hide(Action<AreaEffectModel>? onComplete)
    {
        for (var i = 0; i < models.Length; i++) models[i].Hide(i == 0 ? onComplete : null);
    }
}
