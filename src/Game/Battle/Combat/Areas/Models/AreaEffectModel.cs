using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>The visible part of an area. It calls back once when it is fully visible and once when it is gone.</summary>
public abstract class AreaEffectModel : Component
{
    protected readonly Action report; // created once, because areas are constantly created and pooled
    private Action<AreaEffectModel>? onComplete;

    protected AreaEffectModel() => report = Report;

    public void Show(AreaEffectBehaviour areaEffect) => Show(areaEffect, null);

    public void Hide() => Hide(null);

    public virtual void Show(AreaEffectBehaviour areaEffect, Action<AreaEffectModel>? onComplete) => this.onComplete = onComplete;

    public virtual void Hide(Action<AreaEffectModel>? onComplete) => this.onComplete = onComplete;

    protected void Report()
    {
        var told = onComplete;
        Forget();
        told?.Invoke(this);
    }

    /// <summary>Calls back at the end.</summary>
    protected void Fade(SceneObject decal, float from, float to, float time)
    {
        Work.Cancel(decal);
        decal.Get<Sprite>()!.SetAlpha(from);
        Tween.Alpha(decal, to, time).OnComplete(report);
    }

    protected void Forget() => onComplete = null;
}
