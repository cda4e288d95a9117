using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Battlefield;

/// <summary>Clips of ten white pictures, a third of a second long.</summary>
internal static class Clips
{
    public static void Add(params string[] names)
    {
        var sheet = SpriteCollection.FromSheet("sheet", Texture.White, 1, 1, 1,
            Enumerable.Range(0, 10).Select(i => new SheetEntry($"picture_{i:D4}", new PixelRect(i, 0, 1, 1), default, default, false)).ToList());
        var frames = Enumerable.Range(0, 10).Select(i => new ClipFrame(new SpriteHandle(sheet, i))).ToArray();
        foreach (var name in names)
            SpriteCache.Instance.animations[name] = new Clip { Name = name, WrapMode = WrapMode.Once, Frames = frames };
    }
}
