using Quellmarch.Army;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>
/// A separate object with a teleport effect. It creates its pictures from templates, plays once on a unit and then destroys itself.
/// </summary>
public abstract class TeleportObject : Component
{
    /// <summary>A picture on the ground.</summary>
    public Template decalTemplate = null!;

    public Template effect1Template = null!;
    public Template effect2Template = null!;
    public Template unitWhiteEffectTemplate = null!;

    /// <summary>Seconds until the lights appear.</summary>
    public float startDelay;

    /// <summary>Returns to its pool at the end.</summary>
    [NotAuthored] public SceneObject? armour;

    // These are set in OnStart.
    protected SceneObject decal = null!;
    private SceneObject lights = null!;

    protected SceneObject? unit;
    protected Sprite? unitSprite;
    protected UnitArmySwapScript? unitTeleport;

    /// <summary>Raised shortly before the effect ends; passes the unit.</summary>
    public Event<SceneObject?> RaiseAnimationCompleted { get; } = new();

    protected static float Frames(int frames) => frames * Utils.FRAMES_TO_SECONDS;

    protected static void FadeIn(SceneObject o, int frames, float delay)
    {
        o.Get<Sprite>()!.SetAlpha(0);
        Tween.Alpha(o, 1, Frames(frames)).Delay(delay);
    }

    protected void SetUnit(SceneObject? unit)
    {
        this.unit = unit;
        unitSprite = unit == null ? null : unit.GetInChildren<Sprite>();
        unitTeleport = unit == null ? null : unit.Get<UnitArmySwapScript>();
    }

    protected override void OnStart()
    {
        if (unit != null) Transform.Place(unit.Transform.Position);
        decal = decalTemplate.Instantiate(Transform.Parent is { Exists: true } parent ? parent.Object : null);
        decal.Transform.Place(Transform.Position);
        lights = effect1Template.Instantiate(Object);
        FadeIn(lights, 5, startDelay);
    }

    protected override void OnDestroy()
    {
        if (decal != null) decal.Destroy();
    }

    protected void ShowSecondEffect() => effect2Template.Instantiate(Object);

    /// <summary>Shows and hides the unit's silhouette, together with the lights.</summary>
    protected void Flash(int framesIn, int framesOut, Action? completed = null)
    {
        var silhouette = unitWhiteEffectTemplate.Instantiate(Object);
        var sprite = silhouette.Get<Sprite>()!;
        sprite.Material = new Material("Silhouette", Effect.Silhouette);
        if (unitSprite != null)
        {
            (sprite.Handle, sprite.FlipX) = (unitSprite.Handle, unitSprite.FlipX);
            silhouette.Transform.Place(unitSprite.Transform.Position);
        }
        if (unitTeleport != null && unitTeleport.teleportFrame.Length > 0) sprite.SetSprite(SpriteCache.Instance.GetSprite(unitTeleport.teleportFrame));
        sprite.SetAlpha(0);
        Tween.Alpha(silhouette, 1, Frames(framesIn)).OnComplete(() =>
        {
            Tween.Alpha(silhouette, 0, Frames(framesOut)).OnComplete(() => completed?.Invoke());
            Work.Cancel(lights);
            Tween.Alpha(lights, 0, Frames(10));
        });
    }

    protected void ReturnArmour()
    {
        if (armour != null) PoolManager.ReturnToPoolOrDestroy(armour);
        armour = null;
    }

    protected void Complete()
    {
        RaiseAnimationCompleted.Raise(unit);
        ReturnArmour();
        Object.Destroy();
    }
}
