using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>
/// The player's input, sampled once a frame, so that the answers don't change during a frame. Points are in reference pixels from
/// the lower left of the screen.
/// </summary>
public static class Input
{
    /// <summary>Keys and mouse buttons that were pressed in this frame, in that order.</summary>
    public static IReadOnlyList<Key> PressedKeys => InputState.PressedKeys;

    /// <summary>When a key or mouse button was last pressed, as <see cref="Time.Now"/>.</summary>
    public static double LastPress => InputState.LastPress;

    /// <summary>Where the mouse is.</summary>
    public static Vector2 Pointer => InputState.Pointer;

    /// <summary>Wheel notches in this frame; up is positive.</summary>
    public static float Wheel => InputState.Wheel;

    /// <summary>Characters typed in this frame, according to the player's keyboard layout.</summary>
    public static string Typed => InputState.Typed;

    /// <summary>Fingers on the screen. If there are none, the left mouse button acts as finger 0.</summary>
    public static IReadOnlyList<Touch> Touches => InputState.Touches;

    /// <summary>Whether the touches come from fingers and not from the mouse.</summary>
    public static bool HasFingers => InputState.HasFingers;

    /// <summary>When off, only one finger counts.</summary>
    public static bool Multitouch { get; set; } = true;

    /// <summary>The label printed on the key of the player's keyboard; null if it matches the key's name.</summary>
    public static string? LabelOf(Key key) => InputState.Labels.GetValueOrDefault(key);

    /// <summary>The key was pressed in this frame.</summary>
    public static bool Pressed(Key key) => InputState.Button((int)key).Pressed;

    /// <summary>The key is down: from the frame of its press to the one before its release.</summary>
    public static bool Held(Key key) => InputState.Button((int)key).Held;

    /// <summary>The key was released in this frame.</summary>
    public static bool Released(Key key) => InputState.Button((int)key).Released;
}
