using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Windows;

namespace Quellmarch.Command;

public enum HotkeyTooltipPivot { BOTTOM_CENTER, BOTTOM_LEFT, TOP_CENTER }

/// <summary>Shows a small tooltip while the pointer is on a button: what the button does, and which key does the same.</summary>
public sealed class HotkeyViewElementScript : Component
{
    public HotkeyActionName actionName;

    /// <summary>The point of the tooltip that is placed at the button.</summary>
    public HotkeyTooltipPivot positionAnchor;

    public Vector2 positionOffset;

    /// <summary>What the button does. If these are empty, the tooltip only shows the key.</summary>
    [NameOf("text")] public string titleKey = "", descriptionKey = "";

    /// <summary>The reason why the button can't be used now; empty if it can.</summary>
    [NotAuthored] public string obstacleKey = "";

    /// <summary>The element under the pointer; null if there is none.</summary>
    public static HotkeyViewElementScript? MouseOver { get; private set; }

    protected override void OnCreate()
    {
        if (GetInChildren<StandaloneButtonEventsScript>() is not StandaloneButtonEventsScript button) return;
        button.EventOnPointerEnter.Add(entered =>
        {
            if (Enabled && (titleKey.Length > 0 || entered.IsActive())) MouseOver = this; // a button that can't be used right now still explains itself
        });
        button.EventOnPointerExit.Add(_ => Leave());
    }

    protected override void OnDisable() => Leave();

    private void Leave()
    {
        if (MouseOver == this) MouseOver = null;
    }
}
