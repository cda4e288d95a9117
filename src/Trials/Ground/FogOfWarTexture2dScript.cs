using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Paints squares into a texture. One texel is one unit of the world, and the texture starts at the center of the world.</summary>
[Requires(typeof(MeshRenderer))]
internal sealed class FogOfWarTexture2dScript : Component
{
    private const int Half = 10; // half the size of a square

    public int textureWidth = 512, textureHeight = 512;
    public float gray = 1, alpha = 1;

    private Texture texture = null!;

    public void PaintQuad(Vector2 place)
    {
        var (left, right) = ((int)Math.Max(0, place.X - Half), (int)Math.Min(textureWidth, place.X + Half));
        var (low, high) = ((int)Math.Max(0, place.Y - Half), (int)Math.Min(textureHeight, place.Y + Half));
        if (left >= right || low >= high) return;
        // The texture's rows start at the top.
        texture.Update(left, textureHeight - high, right - left, high - low, Fill((right - left) * (high - low), new Color(gray, gray, gray, alpha)));
    }

    protected override void OnStart()
    {
        texture = Texture.FromPixels("Painted fog", textureWidth, textureHeight, Fill(textureWidth * textureHeight, Color.Black));
        var picture = Get<MeshRenderer>()!;
        picture.Texture = texture;
        picture.Mesh.AddQuad(new Rect(0, 0, textureWidth, textureHeight), Color.White.Premultiplied());
        TrialKeys.Of(this).Released(Key.Mouse0, "a square", () => PaintQuad(TrialField.Pointer));
    }

    protected override void OnDestroy() => texture.Unload();

    private static byte[] Fill(int texels, Color color)
    {
        var (pixels, bytes) = (new byte[texels * 4], color.Premultiplied());
        for (var i = 0; i < pixels.Length; i += 4) (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (bytes.R, bytes.G, bytes.B, bytes.A);
        return pixels;
    }
}
