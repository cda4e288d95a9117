namespace Quellmarch.Engine.Sprites;

/// <summary>One sprite: a sheet and an index in its list. It can be copied freely and owns nothing.</summary>
public readonly record struct SpriteHandle(SpriteCollection? Spritesheet, int SpriteIndex)
{
    /// <summary>False for the default value, which shows nothing.</summary>
    public bool IsSet => Spritesheet != null;

    public SpriteDefinition GetSpriteDefinition() =>
        Spritesheet?.Definitions[SpriteIndex] ?? throw new InvalidOperationException("This sprite handle is empty.");

    public override string ToString() => $"[SpriteHandle] - ({Spritesheet}, {SpriteIndex})";
}
