using System.Numerics;
using Quellmarch.Engine.Sprites;
using Raylib_cs;

namespace Quellmarch.Benchmarks;

/// <summary>Draws the same as sprites, but with bare calls: as many pictures, just as large, from as many textures and in the same order.</summary>
internal sealed class BareDrawing
{
    private readonly (Texture2D Texture, Rectangle Picture, Vector2 Place)[] pictures;

    public BareDrawing(IEnumerable<Sprite> sprites)
    {
        var textures = new Dictionary<Engine.Drawing.Texture, Texture2D>();
        pictures =
        [
            .. sprites.OrderByDescending(static sprite => sprite.Transform.Depth).Select(sprite =>
            {
                var texture = sprite.Collection!.Texture;
                if (!textures.TryGetValue(texture, out var bare)) textures[texture] = bare = Make(texture.Width, texture.Height);
                var (size, place) = (sprite.Definition!.Area, sprite.Transform.Position);
                return (bare, new Rectangle(0, 0, size.Width, size.Height), new Vector2(place.X % 1280, place.Y % 800));
            }),
        ];
    }

    public void Draw()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        foreach (ref var picture in pictures.AsSpan()) Raylib.DrawTextureRec(picture.Texture, picture.Picture, picture.Place, Color.White);
        Rlgl.DrawRenderBatchActive();
    }

    private static Texture2D Make(int width, int height)
    {
        var image = Raylib.GenImageColor(width, height, Color.Red);
        var texture = Raylib.LoadTextureFromImage(image);
        Raylib.UnloadImage(image);
        return texture;
    }
}
