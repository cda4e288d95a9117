namespace Quellmarch.Engine.Interface;

/// <summary>Ready-made movements for the states of menus, windows and signs.</summary>
public enum Motion
{
    None,
    FadeIn,
    FadeOut,

    /// <summary>Grows a little beyond its size, then settles.</summary>
    PopIn,
    PopOut,

    /// <summary>Comes in from <see cref="AnimatorState.Distance"/> units to the right (to the left if negative).</summary>
    SlideInX,
    SlideOutX,

    /// <summary>The same from above.</summary>
    SlideInY,
    SlideOutY,

    /// <summary>Draws attention: larger and back.</summary>
    Pulse,

    /// <summary>Turns over like a card. The content should change halfway.</summary>
    Swap,
}

internal static class Motions
{
    /// <summary>Adds the tracks that make up the motion, over the length of its state.</summary>
    public static void AddTracks(AnimatorState state, List<AnimatorTrack> to)
    {
        var end = state.Length;
        switch (state.Motion)
        {
            case Motion.FadeIn:
                Add(AnimatedProperty.Alpha, new(0, 0), new(end, 1));
                break;
            case Motion.FadeOut:
                Add(AnimatedProperty.Alpha, new(0, 1), new(end, 0, Easing.QuadIn));
                break;
            case Motion.PopIn:
                Add(AnimatedProperty.Scale, new(0, 0.5f), new(end, 1, Easing.BackOut));
                Add(AnimatedProperty.Alpha, new(0, 0), new(end / 2, 1));
                break;
            case Motion.PopOut:
                Add(AnimatedProperty.Scale, new(0, 1), new(end, 0.5f, Easing.BackIn));
                Add(AnimatedProperty.Alpha, new(0, 1), new(end / 2, 1), new(end, 0));
                break;
            case Motion.SlideInX:
            case Motion.SlideInY:
                Add(state.Motion == Motion.SlideInX ? AnimatedProperty.X : AnimatedProperty.Y, new(0, state.Distance), new(end, 0, Easing.CubicOut));
                Add(AnimatedProperty.Alpha, new(0, 0), new(end / 2, 1));
                break;
            case Motion.SlideOutX:
            case Motion.SlideOutY:
                Add(state.Motion == Motion.SlideOutX ? AnimatedProperty.X : AnimatedProperty.Y, new(0, 0), new(end, state.Distance, Easing.CubicIn));
                Add(AnimatedProperty.Alpha, new(0, 1), new(end / 2, 1), new(end, 0));
                break;
            case Motion.Pulse:
                Add(AnimatedProperty.Scale, new(0, 1), new(end * 0.4f, 1.12f), new(end, 1, Easing.QuadInOut));
                break;
            case Motion.Swap:
                Add(AnimatedProperty.ScaleX, new(0, 1), new(end / 2, 0, Easing.QuadIn), new(end, 1));
                break;
        }

        void Add(AnimatedProperty property, params AnimatorKey[] keys) => to.Add(new AnimatorTrack { Property = property, Keys = [.. keys] });
    }
}
