using System.Diagnostics;
using System.Runtime.InteropServices;
using Quellmarch.Engine.Drawing;
using Raylib_cs;
using Texture = Quellmarch.Engine.Drawing.Texture;

namespace Quellmarch.Engine.Desktop;

/// <summary>Textures on the graphics card: uploaded when first drawn, changed in place, freed when unloaded.</summary>
internal sealed unsafe class TextureStore
{
    private const long WorthCollecting = 64 << 20;

    /// <summary>This many bytes can be allocated before the next garbage collection. Fifteen minutes of battle need less.</summary>
    private const long Undisturbed = 128 << 20;

    private const int CalmFrames = 3;

    private static readonly TimeSpan eachFrame = TimeSpan.FromMilliseconds(5), longFrame = TimeSpan.FromMilliseconds(200);

    private readonly uint nothing = Empty();
    private readonly BlockTextures blocks = new();
    private long spent, spentBefore; // bytes of pixels that only the graphics card still needs
    private long frameStart;
    private int calmFrames; // consecutive short frames without new textures

    /// <inheritdoc cref="BlockTextures.ProcessorDraws"/>
    public bool ProcessorDraws => blocks.ProcessorDraws;

    /// <summary>An unloaded texture shows nothing.</summary>
    public uint IdOf(Texture texture) => texture.DeviceId == 0 ? nothing : texture.DeviceId;

    public void Upload(Texture texture)
    {
        if (texture is { DeviceId: 0, MayComeLate: true, IsReady: false }) return;
        if (texture.DeviceId == 0) Create(texture);
        if (texture.Patches.Count == 0) return;

        foreach (var patch in texture.Patches)
            fixed (byte* data = patch.Pixels)
                Rlgl.UpdateTexture(texture.DeviceId, patch.X, patch.Y, patch.Width, patch.Height, PixelFormat.UncompressedR8G8B8A8, data);
        texture.Patches.Clear();
    }

    public uint FrameBuffer(Texture target)
    {
        Upload(target);
        if (target.FrameBuffer != 0) return target.FrameBuffer;

        target.FrameBuffer = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(target.FrameBuffer);
        Rlgl.FramebufferAttach(target.FrameBuffer, target.DeviceId, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.Viewport(0, 0, target.Width, target.Height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableFramebuffer();
        return target.FrameBuffer;
    }

    public byte[] ReadPixels(Texture texture)
    {
        var pixels = new byte[texture.Width * texture.Height * 4];
        var data = Rlgl.ReadTexturePixels(texture.DeviceId, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8);
        if (data == null) return pixels;
        Marshal.Copy((nint)data, pixels, 0, pixels.Length);
        Raylib.MemFree(data);
        return pixels;
    }

    /// <summary>
    /// Uploads textures one by one while nothing else holds up the frames, so that a scene's first picture needn't wait for
    /// everything it may ever show. Behind a curtain it doesn't wait for a calm moment.
    /// </summary>
    public void UploadExpected()
    {
        if (calmFrames < CalmFrames && Picture.Curtain == null) return;
        var start = Stopwatch.GetTimestamp();
        for (var left = Texture.Expected.Count; left > 0 && Stopwatch.GetElapsedTime(start) < eachFrame; left--)
        {
            var texture = Texture.Expected.Dequeue();
            if (texture.IsReady) Upload(texture);
            else Texture.Expected.Enqueue(texture); // still being read
        }
    }

    /// <summary>
    /// Frees the memory of uploaded pictures, in the first frame that brings no new ones. A battle allocates so little that this
    /// memory would otherwise stay in use for hours. After this, no collection interrupts the battle.
    /// </summary>
    public void FreeSpentPixels()
    {
        var brought = spent != spentBefore;
        calmFrames = !brought && Stopwatch.GetElapsedTime(frameStart) < longFrame ? calmFrames + 1 : 0;
        frameStart = Stopwatch.GetTimestamp();
        if (spent >= WorthCollecting && !brought && Texture.Expected.Count == 0)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            GC.TryStartNoGCRegion(Undisturbed);
            spent = 0;
        }
        spentBefore = spent;
    }

    public void FreeDiscarded()
    {
        while (Texture.Discarded.TryDequeue(out var texture))
        {
            // Unloading a framebuffer keeps its color texture.
            if (texture.FrameBuffer != 0) Rlgl.UnloadFramebuffer(texture.FrameBuffer);
            Rlgl.UnloadTexture(texture.DeviceId);
            Texture.OnCard.Remove(texture);
            texture.DeviceId = texture.FrameBuffer = 0;
        }
    }

    private void Create(Texture texture)
    {
        if (texture.Unloaded) return;

        var pixels = texture.Pixels;
        var isInBlocks = texture.Format != TexelFormat.Rgba && blocks.AreOfUse;
        if (texture.Format != TexelFormat.Rgba && !isInBlocks) pixels = TexelBlocks.Unpack(pixels, texture.Width, texture.Height, texture.Format);
        fixed (byte* data = pixels)
            texture.DeviceId = isInBlocks ? blocks.Create(texture, data)
                : Rlgl.LoadTexture(data, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, texture.CopyCount);
        Texture.OnCard.Add(texture);
        spent += pixels?.Length ?? 0;
        texture.Pixels = null;

        var filter = texture.Smooth ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(texture.DeviceId, Rlgl.TEXTURE_MIN_FILTER, filter);
        Rlgl.TextureParameters(texture.DeviceId, Rlgl.TEXTURE_MAG_FILTER, filter);
        if (texture.Shrinks) ShowSmallerCopies(texture);
        Rlgl.TextureParameters(texture.DeviceId, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(texture.DeviceId, Rlgl.TEXTURE_WRAP_T, wrap);
    }

    /// <summary>The bias prefers the sharper copy: halfway between two copies, a figure would lose its fine lines.</summary>
    private static void ShowSmallerCopies(Texture texture)
    {
        const int bias = -50; // hundredths of a copy level
        Rlgl.TextureParameters(texture.DeviceId, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(texture.DeviceId, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, bias);
    }

    private static uint Empty()
    {
        var texel = 0u;
        return Rlgl.LoadTexture(&texel, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
    }
}
