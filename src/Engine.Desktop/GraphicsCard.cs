using System.Numerics;
using Quellmarch.Engine.Drawing;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>Shows draw lists: uploads what is new and makes one call per batch.</summary>
internal sealed unsafe class GraphicsCard : IDrawingDevice
{
    // OpenGL constants for blending lists that show the brightest.
    private const int One = 1, Max = 0x8008;

    private readonly TextureStore textures = new();
    private readonly StreamBuffers buffers = new();
    private readonly DrawingFences? fences;

    /// <summary>
    /// Usually a single program, which draws each batch in one call. Without a graphics card there is one for each effect: a
    /// processor would compute every texture and effect that the shader could choose, which costs more than many calls.
    /// </summary>
    private readonly PictureProgram[] programs;

    private RenderTexture? lastTarget;

    public GraphicsCard()
    {
        programs = textures.ProcessorDraws ? Array.ConvertAll(Enum.GetValues<Effect>(), static effect => new PictureProgram(effect)) : [new PictureProgram()];
        Rlgl.SetBlendFactors(One, One, Max);
        if (textures.ProcessorDraws && OperatingSystem.IsLinux()) fences = new DrawingFences();
    }

    public byte[] ReadPixels(Drawing.Texture target) => textures.ReadPixels(target);

    public void BeginFrame()
    {
        textures.FreeSpentPixels();
        textures.UploadExpected();
        fences?.Free(); // after the uploads, because Mesa draws to make a picture's smaller copies
        buffers.NextFrame();
    }

    public void EndFrame()
    {
        fences?.Keep();
        textures.FreeDiscarded(); // not sooner: the last picture of an ended scene stays visible until the next scene is ready
    }

    /// <summary>Draws a list over the whole window, or over the whole target.</summary>
    public void Draw(DrawList list, RenderTexture? target, Color? clear)
    {
        // Textures go first: uploading one disturbs the bindings.
        for (var i = 0; i < list.BatchCount; i++)
            for (var slot = 0; slot < list.Batch(i).TextureCount; slot++)
                textures.Upload(list.Batch(i).Texture(slot));

        var width = target?.Width ?? Raylib.GetRenderWidth();
        var height = target?.Height ?? Raylib.GetRenderHeight();
        if (target != lastTarget) fences?.Keep();
        lastTarget = target;
        if (target != null) Rlgl.EnableFramebuffer(textures.FrameBuffer(target.Texture));
        Rlgl.Viewport(0, 0, width, height);
        if (clear is { } color) Clear(color);
        if (list.IndexCount > 0) DrawBatches(list, width, height, target != null);
        if (target != null) Rlgl.DisableFramebuffer();
    }

    private static void Clear(Color color)
    {
        Rlgl.ClearColor(Part(color.R * color.A), Part(color.G * color.A), Part(color.B * color.A), Part(color.A));
        Rlgl.ClearScreenBuffers();

        static byte Part(float value) => (byte)Math.Clamp(value * 255 + 0.5f, 0, 255);
    }

    private void DrawBatches(DrawList list, int width, int height, bool upsideDown)
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.SetBlendMode(list.ShowsBrightest ? BlendMode.Custom : BlendMode.AlphaPremultiply);
        Rlgl.EnableColorBlend();

        // A target's rows run from the top, like those of any texture.
        var view = list.View;
        var scale = new Vector2(2 / view.Width, (upsideDown ? -2 : 2) / view.Height);
        var middle = new Vector2(view.X + view.Width / 2, view.Y + view.Height / 2);
        var place = new Vector4(scale, -middle.X * scale.X, -middle.Y * scale.Y);
        foreach (var program in programs)
        {
            program.Use();
            program.Look(place);
        }

        var buffer = buffers.Upload(list);
        for (var i = 0; i < list.BatchCount; i++)
        {
            var batch = list.Batch(i);
            if (batch.IndexCount == 0) continue;
            if (batch.Clip is { } clip && !Cut(clip, view, width, height, upsideDown)) continue;
            buffer.StartAt(batch.FirstVertex);
            if (textures.ProcessorDraws) DrawRuns(list, batch);
            else DrawWhole(batch);
            if (batch.Clip != null) Rlgl.DisableScissorTest();
        }

        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    private void DrawWhole(DrawBatch batch)
    {
        if (batch.Parameters is { } parameters) programs[0].Adjust(parameters);
        for (var slot = 0; slot < batch.TextureCount; slot++)
        {
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.EnableTexture(textures.IdOf(batch.Texture(slot)));
        }
        Rlgl.DrawVertexArrayElements(batch.FirstIndex, batch.IndexCount, null);
    }

    /// <summary>One call for each run of triangles that share their texture and effect.</summary>
    private void DrawRuns(DrawList list, DrawBatch batch)
    {
        Rlgl.ActiveTextureSlot(0);
        var end = batch.FirstIndex + batch.IndexCount;
        for (int first = batch.FirstIndex, next; first < end; first = next)
        {
            ref readonly var corner = ref list.Vertices[batch.FirstVertex + list.Indices[first]];
            for (next = first + 3; next < end && list.Vertices[batch.FirstVertex + list.Indices[next]].IsDrawnLike(corner);) next += 3;

            var program = programs[(int)corner.Effect];
            program.Use();
            if (corner.Effect == Effect.Hue && batch.Parameters is { } parameters) program.Adjust(parameters);
            Rlgl.EnableTexture(textures.IdOf(batch.TextureAt(corner)));
            Rlgl.DrawVertexArrayElements(first, next - first, null);
        }
    }

    /// <summary>False when nothing would be visible.</summary>
    private static bool Cut(Rect clip, Rect view, int width, int height, bool upsideDown)
    {
        var left = (int)MathF.Round((clip.X - view.X) / view.Width * width);
        var right = (int)MathF.Round((clip.X + clip.Width - view.X) / view.Width * width);
        var bottom = (int)MathF.Round((clip.Y - view.Y) / view.Height * height);
        var top = (int)MathF.Round((clip.Y + clip.Height - view.Y) / view.Height * height);
        if (right <= left || top <= bottom) return false;

        Rlgl.EnableScissorTest();
        Rlgl.Scissor(left, upsideDown ? height - top : bottom, right - left, top - bottom);
        return true;
    }
}
