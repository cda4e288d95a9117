using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Points from the edge of the screen at something in the world while that can't be seen.</summary>
[Requires(typeof(AvoidUIWarningScript))]
public class BaseWarningScript : ButtonTruncateToWindowBehaviour
{
    public DirectionIndicatorScript waveFlagDirection = null!;

    /// <summary>Seen while it points. Content has them switched off.</summary>
    public List<SceneObject> renderObjects = [];

    /// <summary>So far below the lower edge things still reach into the picture.</summary>
    public float yOffsetForOverlap = 30;

    /// <summary>What stands on its place: that near the upper edge it is cut off, and no longer seen.</summary>
    public float height;

    /// <summary>Off for a target so large that it is seen around every panel.</summary>
    public bool canBeCovered = true;

    protected readonly Accumulator hiddenCooldown = new() { total = 1, current = 1 };

    private readonly BoolMonitor disabledMonitor = new(true);
    private AvoidUIWarningScript avoidUiScript = null!; // these from the start on
    private Camera? worldCamera;
    private GameHudScript? hud;

    /// <summary>Null for nothing.</summary>
    public Transform? Target => ReferenceTransform;

    /// <summary>Its target is out of sight.</summary>
    public bool IsPointing => !disabledMonitor.GetCurrentValue();

    protected Transform? ReferenceTransform { get; private set; }

    /// <summary>At what it points; null for nothing.</summary>
    public void SetReferenceTransform(Transform? reference) => ReferenceTransform = reference;

    /// <summary>Where its target would stand among the things of the HUD.</summary>
    public override Vector3 GetOriginalPosition() =>
        new(myCamera!.ScreenToWorld(worldCamera!.WorldToScreen(ReferenceTransform!.Shown.ToVector2())), 0);

    /// <summary>Whether there is nothing to point at, for a target at this place.</summary>
    public virtual bool GetDisabledConditions(Vector3 position)
    {
        var view = myCamera!.View;
        return position.X >= view.X && position.X <= view.Right && position.Y + height <= view.Top && position.Y + yOffsetForOverlap >= view.Y
            && !(canBeCovered && avoidUiScript.IsCovered(position.ToVector2(), myCamera));
    }

    protected bool CanPoint => ReferenceTransform != null && myCamera != null && worldCamera != null;

    protected override void OnStart()
    {
        base.OnStart();
        worldCamera = UniqueGameObjects.GetWorldCamera();
        avoidUiScript = Get<AvoidUIWarningScript>()!;
        hud = UniqueGameObjects.GetGameHud();
    }

    protected override void OnLateFrame()
    {
        var place = CanPoint ? GetOriginalPosition() : default;
        disabledMonitor.Update(!CanPoint || GetDisabledConditions(place) || (hud != null && hud.IsHidden));
        if (disabledMonitor.WasChanged())
            foreach (var seen in renderObjects) seen.SetActive(!disabledMonitor.GetCurrentValue());
        if (disabledMonitor.GetCurrentValue())
        {
            avoidUiScript.Leave();
            return;
        }
        Transform.LocalPosition = new Vector3(avoidUiScript.KeepClear(KeepInside(place.ToVector2()), myCamera!), place.Z);
        waveFlagDirection.targetPosition = place.ToVector2();
    }

    protected override void OnPhysicsStep()
    {
        if (ReferenceTransform != null) hiddenCooldown.Increase(Time.Delta);
    }
}
