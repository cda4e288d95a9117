using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>Points from the edge of the screen at something in the world that is out of sight.</summary>
[Requires(typeof(AvoidUIWarningScript))]
public class BaseWarningScript : ButtonTruncateToWindowBehaviour
{
    public DirectionIndicatorScript waveFlagDirection = null!;

    /// <summary>Shown while it points. Content has them switched off.</summary>
    public List<SceneObject> renderObjects = [];

    /// <summary>Objects this far below the lower edge are still partly visible.</summary>
    public float yOffsetForOverlap = 30;

    /// <summary>The target's height in the world. It needs an arrow even if only its top is hidden, by the upper edge or by a panel.</summary>
    public float height;

    /// <summary>How much higher the target is at the moment. Only the upper edge hides that, because panels become transparent for it.</summary>
    [NotAuthored] public float raised;

    /// <summary>The target's width in the world. It needs an arrow even if only one side of it is beyond the edge.</summary>
    public float width;

    /// <summary>Panels may cover the target up to this height, because the important part of it is above that.</summary>
    public float coverableHeight;

    /// <summary>Turned off for targets so large that they are visible around every panel.</summary>
    public bool canBeCovered = true;

    protected readonly Accumulator hiddenCooldown = new() { total = 1, current = 1 };

    private readonly BoolMonitor disabledMonitor = new(true);
    private readonly ClickTiming clicks = new(known: 5); // it comes and goes if its target is hit every few seconds
    private AvoidUIWarningScript avoidUiScript = null!;
    private Camera? worldCamera;
    private GameHudScript? hud;
    private InputBlockerScript? inputBlocker;

    /// <summary>Null if there is no target.</summary>
    public Transform? Target => ReferenceTransform;

    /// <summary>Where it points or has last pointed, and a click on it leads.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>True while its target is out of sight.</summary>
    public bool IsPointing => !disabledMonitor.GetCurrentValue();

    /// <summary>False for a moment after it has appeared, and true for a moment after it has disappeared.</summary>
    public bool IsClickable => clicks.IsMeant;

    protected Transform? ReferenceTransform { get; private set; }

    /// <summary>Sets the target; null for none.</summary>
    public void SetReferenceTransform(Transform? reference) => ReferenceTransform = reference;

    /// <summary>It points at nothing any more, and returns to its pool, but not before a click that was meant for it.</summary>
    public virtual void Release()
    {
        SetReferenceTransform(null);
        Work.Call(Object, ClickTiming.Gone, PoolManager.ReturnToPoolOrDestroy, Object, unscaled: true);
    }

    /// <summary>The target's position, converted to that of the HUD.</summary>
    public override Vector3 GetOriginalPosition() =>
        new(myCamera!.ScreenToWorld(worldCamera!.WorldToScreen(ReferenceTransform!.Shown.ToVector2())), 0);

    /// <summary>True if a target at this place doesn't need an arrow.</summary>
    public virtual bool GetDisabledConditions(Vector3 position)
    {
        var view = myCamera!.View;
        var (foot, top) = (position.ToVector2(), Above(position.ToVector2(), height));
        var side = width / 2 * Scale;
        return foot.X - side >= view.X && foot.X + side <= view.Right && top.Y + raised * Scale <= view.Top && foot.Y + yOffsetForOverlap >= view.Y
            && (!canBeCovered || ScreenPlan.BesideFixedPanels.IsFree(myCamera.WorldToScreen(Rect.Between(Above(foot, coverableHeight), top))));
    }

    protected bool CanPoint => ReferenceTransform != null && myCamera != null && worldCamera != null;

    protected override void OnEnable() => clicks.Restart(); // it may come from a pool

    protected override void OnStart()
    {
        base.OnStart();
        worldCamera = UniqueGameObjects.GetWorldCamera();
        avoidUiScript = Get<AvoidUIWarningScript>()!;
        hud = UniqueGameObjects.GetGameHud();
        inputBlocker = UniqueGameObjects.GetInputBlocker();
    }

    protected override void OnLateFrame()
    {
        var place = CanPoint ? GetOriginalPosition() : default;
        var canClick = (hud == null || !hud.IsHidden) && (inputBlocker == null || !inputBlocker.IsBlocked());
        disabledMonitor.Update(!CanPoint || !canClick || GetDisabledConditions(place));
        clicks.Update(IsPointing);
        if (disabledMonitor.WasChanged())
            foreach (var seen in renderObjects) seen.SetActive(!disabledMonitor.GetCurrentValue());
        if (disabledMonitor.GetCurrentValue())
        {
            avoidUiScript.Leave();
            return;
        }
        Place = ReferenceTransform!.Shown.ToVector2();
        var (foot, top) = (place.ToVector2(), Above(place.ToVector2(), height));
        var highest = top + new Vector2(0, raised * Scale);
        Rect? inSight = myCamera!.View.Contains(foot) ? Rect.Between(foot, highest) : null; // below a raised flag is a health bar
        var hidden = inSight != null && highest.Y > myCamera.View.Top ? highest : foot; // at the edge, because the fight may be at its foot
        Transform.LocalPosition = new Vector3(avoidUiScript.KeepClear(KeepInside(hidden), myCamera.View.Grown(-innerOffset), myCamera, inSight), place.Z);
        waveFlagDirection.targetPosition = foot; // where the player has to go
    }

    protected override void OnPhysicsStep()
    {
        if (ReferenceTransform != null) hiddenCooldown.Increase(Time.Delta);
    }

    /// <summary>Of something in the world, on the HUD.</summary>
    private float Scale => worldCamera!.PixelsPerUnit / myCamera!.PixelsPerUnit;

    private Vector2 Above(Vector2 foot, float height) => foot + new Vector2(0, height * Scale);
}
