namespace Quellmarch.Workshop.Pictures;

/// <summary>A frame animation: names of pictures in the order they show, at so many a second.</summary>
public sealed record Clip(string Name, IReadOnlyList<string> Frames, float Rate, ClipWrap Wrap, IReadOnlyList<ClipEvent> Events);

/// <summary>What happens on a frame (counted from 0): the game reads the text, the number and the value.</summary>
public readonly record struct ClipEvent(int Frame, string Text, int Number = 0, float Value = 0);
