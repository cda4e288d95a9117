using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>
/// What the player does, sampled once a frame: the answers are the same for everybody in that frame.
/// Points are reference pixels from the lower left of the screen.
/// </summary>
public static class Input
{
    /// <summary>Keys and mouse buttons that went down in this frame, in that order.</summary>
    public static IReadOnlyList<Key> PressedKeys => InputState.PressedKeys;

    /// <summary>Where the mouse is.</summary>
    public static Vector2 Pointer => InputState.Pointer;

    /// <summary>Notches turned in this frame, up is positive.</summary>
    public static float Wheel => InputState.Wheel;

    /// <summary>Characters typed in this frame, by the player's keyboard layout.</summary>
    public static string Typed => InputState.Typed;

    /// <summary>Fingers on the screen. Without any the left mouse button stands in as finger 0.</summary>
    public static IReadOnlyList<Touch> Touches => InputState.Touches;

    /// <summary>The touches are of fingers, not of the mouse in their place.</summary>
    public static bool HasFingers => InputState.HasFingers;

    /// <summary>Off, only one finger counts.</summary>
    public static bool Multitouch { get; set; } = true;

    /// <summary>What the player's keyboard has printed on the key; null if that is what its name says.</summary>
    public static string? LabelOf(Key key) => InputState.Labels.GetValueOrDefault(key);

    /// <summary>The key went down in this frame.</summary>
    public static bool Pressed(Key key) => InputState.Button((int)key).Pressed;

    /// <summary>The key is down, from the frame of its press to the one before its release.</summary>
    public static bool Held(Key key) => InputState.Button((int)key).Held;

    /// <summary>The key went up in this frame.</summary>
    public static bool Released(Key key) => InputState.Button((int)key).Released;
}
