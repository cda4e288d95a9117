using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Tests.Drawing;

public sealed class DrawListTests
{
    private static readonly Color32 white = new(255, 255, 255, 255);
    private readonly DrawList list = new();

    [Fact]
    public void Eight_textures_share_a_batch_and_the_ninth_begins_another()
    {
        var textures = Enumerable.Range(0, 9).Select(i => Texture.FromPixels($"{i}", 1, 1, new byte[4])).ToArray();
        for (var round = 0; round < 2; round++)
            foreach (var texture in textures[..8]) Draw(texture);
        Draw(textures[8]);
        Draw(textures[0]);

        Assert.Equal(2, list.BatchCount);
        Assert.Equal((16 * 6, 2 * 6), (list.Batch(0).IndexCount, list.Batch(1).IndexCount));
        Assert.Equal((8, 2), (list.Batch(0).TextureCount, list.Batch(1).TextureCount));
        Assert.Same(textures[0], list.Batch(1).Texture(1));
        Assert.Equal([0, 1, 2, 0, 2, 3], list.Indices[(16 * 6)..(17 * 6)].ToArray().Select(i => (int)i)); // they count from the start of their own batch
    }

    [Fact]
    public void A_batch_ends_before_its_indices_overflow()
    {
        for (var i = 0; i < 20_000; i++) Draw(Texture.White);

        Assert.Equal(2, list.BatchCount);
        Assert.Equal(16_384 * 4, list.Batch(1).FirstVertex);
        Assert.Equal(20_000 * 6, list.Batch(0).IndexCount + list.Batch(1).IndexCount);
    }

    [Fact]
    public void Effects_mix_in_a_batch_and_only_other_adjustments_or_clips_part_them()
    {
        var red = new Material("Red", Effect.Hue);
        red.SetFloat("_Hue", 0.5f);
        var green = red.Copy();
        green.SetFloat("_Hue", 0.25f);

        foreach (var material in new[] { null, new Material("Grey", Effect.Grey), red, null, red })
        {
            list.Material = material;
            Draw(Texture.White);
        }

        Assert.Equal(1, list.BatchCount);
        Assert.Equal(0.5f, list.Batch(0).Parameters!.Value.X);

        list.Material = green;
        Draw(Texture.White);
        list.Material = null;
        list.Clip = new Rect(0, 0, 5, 5);
        Draw(Texture.White);
        list.Clip = null;
        Draw(Texture.White);

        Assert.Equal([null, null, new Rect(0, 0, 5, 5), null], Enumerable.Range(0, list.BatchCount).Select(i => list.Batch(i).Clip));
        Assert.Equal(0.25f, list.Batch(1).Parameters!.Value.X);
    }

    [Fact]
    public void A_material_tints_and_replaces_the_texture()
    {
        var other = Texture.FromPixels("Other", 1, 1, new byte[4]);
        list.Material = new Material("Half red") { Color = new Color(1, 0.5f, 0, 0.5f), Texture = other };

        Draw(Texture.White);

        Assert.Same(other, list.Batch(0).Texture(0));
        Assert.Equal(new Color32(128, 64, 0, 128), list.Vertices[0].Color);
    }

    [Fact]
    public void A_texture_that_the_card_has_keeps_its_later_changes_until_they_are_uploaded()
    {
        var texture = Texture.FromPixels("Glyphs", 2, 2, new byte[16]);
        texture.Update(1, 1, 1, 1, [1, 2, 3, 4]);
        Assert.Equal([1, 2, 3, 4], texture.Pixels![12..]);

        texture.Pixels = null; // as after the upload
        texture.Update(0, 1, 1, 1, [5, 6, 7, 8]);
        Assert.Equal([5, 6, 7, 8], Assert.Single(texture.Patches).Pixels);

        Assert.Throws<ArgumentException>(() => texture.Update(1, 1, 2, 1, new byte[8]));
    }

    private void Draw(Texture texture) => list.Quad(texture, default, default, default, default, new Rect(0, 0, 1, 1), white);
}
