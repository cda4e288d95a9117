using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>Where the window, tests and scripted runs report what the player does. It appears in <see cref="Input"/> from the next frame.</summary>
public static class InputFeed
{
    public const int MaxFingers = 20;

    public static void Press(Key key) => InputState.Queue((int)key, down: true);

    public static void Release(Key key) => InputState.Queue((int)key, down: false);

    /// <summary>A press and release in one call still lasts for a frame.</summary>
    public static void Tap(Key key)
    {
        Press(key);
        Release(key);
    }

    /// <summary>Sets what is printed on a key of the player's keyboard; null if unknown.</summary>
    public static void Label(Key key, string? label) => InputState.Labels[key] = label;

    public static void MovePointer(Vector2 to) => InputState.NextPointer = to;

    public static void Click(Vector2 at, Key button = Key.Mouse0)
    {
        MovePointer(at);
        Tap(button);
    }

    public static void TurnWheel(float notches) => InputState.NextWheel += notches;

    public static void Type(string text) => InputState.NextTyped += text;

    public static void TouchDown(int finger, Vector2 at)
    {
        TouchMove(finger, at);
        InputState.Queue(InputState.FirstFinger + finger, down: true);
    }

    public static void TouchMove(int finger, Vector2 to)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(finger);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(finger, MaxFingers);
        InputState.NextFingers[finger] = to;
    }

    public static void TouchUp(int finger) => InputState.Queue(InputState.FirstFinger + finger, down: false);
}
