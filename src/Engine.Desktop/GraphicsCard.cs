using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using Quellmarch.Engine.Drawing;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>Shows draw lists: uploads what is new and asks for one call a batch.</summary>
internal sealed unsafe class GraphicsCard : IDrawingDevice
{
    // OpenGL's numbers for the blending of lists that show the brightest.
    private const int One = 1, Max = 0x8008;

    private readonly TextureStore textures = new();
    private readonly StreamBuffers buffers = new();
    private readonly uint program;
    private readonly int viewPlace;
    private readonly int adjustmentPlace;

    public GraphicsCard()
    {
        program = Compile(Source("picture.vert"), Source("picture.frag"));
        viewPlace = Uniform("view");
        adjustmentPlace = Uniform("adjustment");

        Rlgl.EnableShader(program);
        var slots = stackalloc int[DrawBatch.MaxTextures];
        for (var i = 0; i < DrawBatch.MaxTextures; i++) slots[i] = i;
        Rlgl.SetUniform(Uniform("textures"), slots, (int)ShaderUniformDataType.Int, DrawBatch.MaxTextures);
        Rlgl.DisableShader();
        Rlgl.SetBlendFactors(One, One, Max);
    }

    public byte[] ReadPixels(Drawing.Texture target) => textures.ReadPixels(target);

    public void BeginFrame()
    {
        textures.FreeSpentPixels();
        textures.UploadExpected();
        buffers.NextFrame();
    }

    /// <summary>Not sooner: where a scene has ended, its last picture is still to be seen until the next one stands.</summary>
    public void EndFrame() => textures.FreeDiscarded();

    /// <summary>Draws a list over the whole window, or over the whole target.</summary>
    public void Draw(DrawList list, RenderTexture? target, Color? clear)
    {
        // Textures go first: uploading one disturbs the bindings.
        for (var i = 0; i < list.BatchCount; i++)
            for (var slot = 0; slot < list.Batch(i).TextureCount; slot++)
                textures.Upload(list.Batch(i).Texture(slot));

        var width = target?.Width ?? Raylib.GetRenderWidth();
        var height = target?.Height ?? Raylib.GetRenderHeight();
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
        Rlgl.EnableShader(program);

        // Rows of a target run from its top like those of any texture.
        var view = list.View;
        var scale = new Vector2(2 / view.Width, (upsideDown ? -2 : 2) / view.Height);
        var middle = new Vector2(view.X + view.Width / 2, view.Y + view.Height / 2);
        var place = new Vector4(scale, -middle.X * scale.X, -middle.Y * scale.Y);
        Rlgl.SetUniform(viewPlace, &place, (int)ShaderUniformDataType.Vec4, 1);

        var buffer = buffers.Upload(list);
        for (var i = 0; i < list.BatchCount; i++)
        {
            var batch = list.Batch(i);
            if (batch.IndexCount == 0) continue;
            if (batch.Clip is { } clip && !Cut(clip, view, width, height, upsideDown)) continue;
            if (batch.Parameters is { } parameters) Rlgl.SetUniform(adjustmentPlace, &parameters, (int)ShaderUniformDataType.Vec4, 1);

            for (var slot = 0; slot < batch.TextureCount; slot++)
            {
                Rlgl.ActiveTextureSlot(slot);
                Rlgl.EnableTexture(textures.IdOf(batch.Texture(slot)));
            }

            buffer.StartAt(batch.FirstVertex);
            Rlgl.DrawVertexArrayElements(batch.FirstIndex, batch.IndexCount, null);
            if (batch.Clip != null) Rlgl.DisableScissorTest();
        }

        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    /// <summary>False when nothing is left to see.</summary>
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

    private int Uniform(string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0')) return Rlgl.GetLocationUniform(program, (sbyte*)text);
    }

    private static uint Compile(string vertex, string fragment)
    {
        fixed (byte* vertexText = Encoding.ASCII.GetBytes(vertex + '\0'), fragmentText = Encoding.ASCII.GetBytes(fragment + '\0'))
        {
            var program = Rlgl.LoadShaderCode((sbyte*)vertexText, (sbyte*)fragmentText);
            // The library answers a failure with its own plain shader, which would draw rubbish.
            if (program == 0 || program == Rlgl.GetShaderIdDefault())
                throw new NoWindowException("The graphics card refuses the shader; the game needs OpenGL 3.3.");
            return program;
        }
    }

    private static string Source(string file)
    {
        using var stream = typeof(GraphicsCard).Assembly.GetManifestResourceStream(file)
            ?? throw new InvalidOperationException($"Shader {file} is missing from the program.");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
