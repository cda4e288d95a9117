using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Command;

public enum HotkeyTooltipPivot { BOTTOM_CENTER, BOTTOM_LEFT, TOP_CENTER }

/// <summary>
/// Shows a small tooltip while the pointer is on a button: what the button does, and which key does the same. Things on the battlefield
/// can have one too.
/// </summary>
public sealed class HotkeyViewElementScript : Component
{
    private const float RefusedFor = 2; // seconds

    private static readonly List<HotkeyViewElementScript> onBattlefield = [];
    private static HotkeyViewElementScript? pointedAt, refused;

    public HotkeyActionName actionName;

    /// <summary>The point of the tooltip that is placed at the button.</summary>
    public HotkeyTooltipPivot positionAnchor;

    public Vector2 positionOffset;

    /// <summary>What the button does. If these are empty, the tooltip only shows the key.</summary>
    [NameOf("text")] public string titleKey = "", descriptionKey = "";

    /// <summary>For a thing on the battlefield: how near the pointer has to be, in world units. Buttons have 0.</summary>
    public float reach;

    /// <summary>The reason why the button can't be used now; empty if it can.</summary>
    [NotAuthored] public string obstacleKey = "";

    private int refusal; // the call that ends it

    /// <summary>The button to explain: one that the player has just tried to use in vain, otherwise the one under the pointer. Null if there is none.</summary>
    public static HotkeyViewElementScript? Explained => refused is { Exists: true, IsRefused: true } ? refused : pointedAt;

    /// <summary>True for a moment after the player has tried to arm a power in vain. His next click on the ground was meant for it.</summary>
    public static bool IsPowerRefused => refused is { Exists: true, IsRefused: true } && Exists(refused.Get<ArmedPower>());

    public bool IsMouseOver => pointedAt == this;

    /// <summary>For a moment after the player has tried to use the button in vain. Then the tooltip only gives the reason.</summary>
    public bool IsRefused => refused == this && RefusalKey.Length > 0;

    /// <summary>Why. The player can read it to the end, even if the reason has gone in the meantime.</summary>
    public string RefusalKey { get; private set; } = "";

    /// <summary>In reference pixels.</summary>
    public Vector3 PlaceOnScreen
    {
        get
        {
            var camera = reach > 0 ? UniqueGameObjects.GetWorldCamera()
                : GetInParents<Canvas>() is { Mode: not CanvasMode.Screen } canvas ? canvas.EventCamera : null;
            return camera == null ? Transform.Position : new Vector3(camera.WorldToScreen(Transform.Shown.ToVector2()), 0);
        }
    }

    /// <summary>The thing on the battlefield at this place that the player can see.</summary>
    public static HotkeyViewElementScript? FindOnBattlefield(Vector2 place)
    {
        foreach (var thing in onBattlefield)
            if (Vector2.Distance(thing.Transform.Position.ToVector2(), place) < thing.reach && !VisiblityLayers.IsHidden(thing.Object)) return thing;
        return null;
    }

    protected override void OnCreate()
    {
        if (GetInChildren<StandaloneButtonEventsScript>() is not StandaloneButtonEventsScript button) return;
        button.EventOnPointerEnter.Add(entered =>
        {
            if (Enabled && (titleKey.Length > 0 || entered.IsActive())) SetIsMouseOver(true); // a button that can't be used right now still explains itself
        });
        button.EventOnPointerExit.Add(_ => SetIsMouseOver(false));
    }

    protected override void OnEnable()
    {
        if (reach > 0) onBattlefield.Add(this);
    }

    protected override void OnDisable()
    {
        onBattlefield.Remove(this);
        SetIsMouseOver(false);
        EndRefusal();
    }

    public void SetIsMouseOver(bool isOver)
    {
        if (isOver) pointedAt = this;
        else if (IsMouseOver) pointedAt = null;
    }

    /// <summary>The player has clicked the button, or pressed its key, while it can't be used.</summary>
    public void Refuse()
    {
        (refused, RefusalKey) = (this, obstacleKey);
        Work.Cancel(refusal);
        refusal = Work.Call(this, RefusedFor, EndRefusal, unscaled: true);
    }

    /// <summary>The reason is no longer shown.</summary>
    public void EndRefusal()
    {
        if (refused == this) refused = null;
    }
}
