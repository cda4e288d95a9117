namespace Quellmarch.Combat;

/// <summary>Pictures on the ground that fade in and out together.</summary>
public sealed class AreaEffectModelDecalMultiple : AreaEffectModel, Poolable
{
    public List<SceneObject> decals = [];
    public float fadeInTime = 0.4f;
    public float fadeOutTime = 0.2f;

    public override void Show(AreaEffectBehaviour areaEffect, Action<AreaEffectModel>? onComplete)
    {
        base.Show(areaEffect, onComplete);
        foreach (var decal in decals) Fade(decal, 0, 1, fadeInTime); // the first one to finish calls back
    }

    public override void Hide(Action<AreaEffectModel>? onComplete)
    {
        base.Hide(onComplete);
        foreach (var decal in decals) Fade(decal, 1, 0, fadeOutTime);
        if (decals.Count == 0) Report();
    }

    public void OnPooled() => Forget();
}
