using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>Creates a shadow on the ground, as a separate object that stays below this one.</summary>
[Order(100)] // after everything that moves its object late in the frame
public class ShadowOwnerBehaviour : Component
{
    public Template? shadowTemplate;

    /// <summary>Added to the height of the shadow.</summary>
    public float yOffset;

    public UnitSize shadowSize = UnitSize.Undefined;

    // The higher the model, the smaller its shadow: from the maximum on the ground to 0 at the height minSizeDistance.
    public bool changeSizeByHeight;
    public float minSize = 0.8f;
    public float maxSize = 2;
    public float minSizeDistance = 5000;

    /// <summary>The object that casts the shadow. The default is the child "Projectile".</summary>
    public Transform? model;

    /// <summary>The shadow also follows a model that moves sideways within its object.</summary>
    public bool updateXPosition;

    /// <summary>Creates the shadow when this component is enabled, and removes it when it is disabled.</summary>
    public bool autoCreate = true;

    /// <summary>Dead units have no shadow.</summary>
    [Authored] private HealthBehaviour? health;

    private SceneObject? shadowObject;
    private Sprite? shadowSprite;

    /// <summary>Null if there is no shadow.</summary>
    protected Transform? Shadow => shadowObject == null ? null : shadowObject.Transform;

    public void Configure(Template? template, UnitSize size, float yOffset)
    {
        DestroyShadow();
        (shadowTemplate, shadowSize, this.yOffset) = (template, size, yOffset);
        CreateShadow();
    }

    public void CreateShadow()
    {
        if (shadowObject == null) Spawn();
        Show();
        UpdateShadow();
    }

    public void DestroyShadow()
    {
        if (shadowObject != null) PoolManager.ReturnToPoolOrDestroy(shadowObject);
        (shadowObject, shadowSprite) = (null, null);
    }

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    public Sprite? GetShadowSprite() => shadowSprite;

    public Transform? GetModel()
    {
        if (model != null) return model;
        var child = Object.Child("Projectile");
        return model = child == null ? null : child.Transform;
    }

    protected virtual void UpdateShadow()
    {
        if (shadowObject == null) return;
        var place = Transform.Shown.ToVector2();
        var caster = updateXPosition || changeSizeByHeight ? GetModel() : null;
        if (caster != null && changeSizeByHeight)
            shadowSprite!.SetScale(Math.Max(minSize, maxSize * (1 - (caster.Shown.Y - place.Y) / minSizeDistance)));
        if (caster != null && updateXPosition) place.X += caster.LocalPosition.X * MathF.Sign(caster.WorldScale.X);
        place.Y += yOffset;
        shadowObject.Transform.SetPosition2(place);
        if (health != null && !health.IsAlive()) Hide();
    }

    protected override void OnEnable()
    {
        if (autoCreate) CreateShadow();
    }

    protected override void OnDisable()
    {
        if (autoCreate) DestroyShadow();
    }

    protected override void OnDestroy() => DestroyShadow();

    protected override void OnLateFrame() => UpdateShadow();

    private void Spawn()
    {
        shadowObject = shadowTemplate == null ? null : PoolManager.Spawn(shadowTemplate);
        if (shadowObject == null) return;
        shadowSprite = shadowObject.Get<Sprite>();
        shadowObject.Get<ShadowScript>()!.Configure(shadowSize);
        LayerDependencyScript.AddLayerDependency(shadowObject, Object);
    }

    private void SetShown(bool shown)
    {
        if (shadowSprite != null) shadowSprite.Visible = shown;
    }
}
