using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>A bar above a unit or structure. The pivot of its sprites is on the left, so the filling grows from there.</summary>
public sealed class HealthBarScript : Component
{
    private const float FeedbackSeconds = 0.1f;

    /// <summary>The narrowest filling, in game units. Only the dead have an empty bar.</summary>
    private const float Narrowest = 1;

    private static readonly Vector3 feedbackScale = new(1.1f, 1.1f, 1);
    private static readonly Color flashColor = new(1, 0, 0);

    public Sprite backgroundSprite = null!;
    public Sprite foregroundSprite = null!;
    public HealthBarSpriteScaleLerperBehaviour lerper = null!;

    /// <summary>If false, the filling keeps its original color.</summary>
    public bool allowChangeBarColor = true;

    /// <summary>Hides it while a panel of the HUD covers a part of it.</summary>
    [NotAuthored] public bool isCovered;

    private readonly TimeFrequency feedbackCooldown = new();
    private readonly Action<HealthBehaviour, DamageData> damageHandler; // created once for all uses
    private HealthBehaviour? health;
    private LayerBehaviour? layer;
    private Color healthBarColor = Color.White;
    private int tweenTintId, tweenScaleId;

    public HealthBarScript() => damageHandler = OnDamageReceived;

    public bool IsShown => Object.ActiveInScene && backgroundSprite.Visible;

    /// <summary>Shows this health from now on. If two bars overlap, the one with the higher order is in front.</summary>
    public void Configure(HealthBehaviour health, Vector3 scale, Color color, float order)
    {
        Release();
        if (layer != null) layer.yAdjust = order;
        this.health = health;
        (lerper.oneScale, lerper.zeroScale) = (scale, new Vector3(0, scale.Y, 1));
        if (allowChangeBarColor) foregroundSprite.Color = healthBarColor = color.WithAlpha(foregroundSprite.Alpha);
        Center(backgroundSprite, scale);
        Center(foregroundSprite, scale);
        ShowHealth();
        if (DebugStaticGeneralConfiguration.ShowHealthbarDamageFeedbackTweens) health.EventDamageReceived.Add(damageHandler);
    }

    /// <summary>Stops showing the health.</summary>
    public void Release()
    {
        if (health != null) health.EventDamageReceived.Remove(damageHandler);
        health = null;
        isCovered = false;
        // It can return to its pool in the middle of a flash.
        Work.Cancel(tweenTintId);
        Work.Cancel(tweenScaleId);
        Transform.LocalScale = Vector3.One;
    }

    protected override void OnCreate() => layer = Get<LayerBehaviour>();

    protected override void OnLateFrame()
    {
        if (health != null) ShowHealth();
    }

    private static void Center(Sprite sprite, Vector3 scale)
    {
        sprite.Scale = scale;
        sprite.Transform.LocalPosition = sprite.Transform.LocalPosition with { X = -sprite.LocalBounds.Size.X / 2 };
    }

    private void ShowHealth()
    {
        var (factor, length) = (health!.GetFactorToLose(), backgroundSprite.LocalBounds.Size.X);
        lerper.SetProgress(factor > 0 && length > Narrowest ? Math.Max(factor, Narrowest / length) : factor);
        lerper.isShownWhenFull = health.isLastOpponent;
        lerper.ForceInvisible = isCovered || !health.LifebarVisible;
    }

    private void OnDamageReceived(HealthBehaviour hit, DamageData damage)
    {
        if (damage.damage <= 0 || !feedbackCooldown.Update()) return;
        Work.Cancel(tweenTintId);
        Work.Cancel(tweenScaleId);
        if (allowChangeBarColor) tweenTintId = Tween.Tint(foregroundSprite.Object, healthBarColor, FeedbackSeconds).From(flashColor);
        tweenScaleId = Tween.Scale(Object, Vector3.One, FeedbackSeconds).From(feedbackScale);
    }
}
