namespace Quellmarch.Engine.Content;

/// <summary>A text file of the game.</summary>
public sealed record TextAsset(string Name, string Text) : IAsset;
