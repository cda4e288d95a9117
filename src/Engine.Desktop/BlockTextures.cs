using System.Runtime.InteropServices;
using Quellmarch.Engine.Drawing;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>Uploads block-compressed textures to the graphics card. The window library can only do that for sizes that are powers of two.</summary>
internal sealed unsafe partial class BlockTextures
{
    // OpenGL constants.
    private const uint Texture2D = 0xde1, OpaqueBlocks = 0x83f0, Blocks = 0x83f3, Renderer = 0x1f01;

    /// <summary>Software renderers: they would unpack a whole block for each point that they read.</summary>
    private static readonly string[] drawnByProcessor = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic"];

    private readonly delegate* unmanaged<uint, int, uint, int, int, int, int, void*, void> upload;
    private readonly delegate* unmanaged<uint> takeError;

    /// <summary>Tries the upload with a single block.</summary>
    public BlockTextures()
    {
        try
        {
            upload = (delegate* unmanaged<uint, int, uint, int, int, int, int, void*, void>)Find("glCompressedTexImage2D");
            takeError = (delegate* unmanaged<uint>)Find("glGetError");
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            return;
        }
        ProcessorDraws = IsDrawnByProcessor();
        if (upload == null || takeError == null || ProcessorDraws) return;
        while (takeError() != 0) { }
        var block = stackalloc byte[16];
        var id = Create(4, 4, TexelFormat.Blocks, block, copies: 1);
        AreOfUse = takeError() == 0;
        Rlgl.UnloadTexture(id);
    }

    /// <summary>True when there is no graphics card.</summary>
    public bool ProcessorDraws { get; }

    /// <summary>Whether the graphics card supports them, as nearly every desktop card does.</summary>
    public bool AreOfUse { get; }

    public uint Create(Drawing.Texture texture, byte* data) =>
        Create(texture.Width, texture.Height, texture.Format, data, TexelBlocks.Copies(texture.Width, texture.Height).Count());

    private uint Create(int width, int height, TexelFormat format, byte* data, int copies)
    {
        var nothing = 0u;
        var id = Rlgl.LoadTexture(&nothing, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.EnableTexture(id);
        foreach (var (number, copy) in TexelBlocks.Copies(width, height).Take(copies).Index())
        {
            var bytes = TexelBlocks.BytesOf(copy.Width, copy.Height, format);
            upload(Texture2D, number, format == TexelFormat.OpaqueBlocks ? OpaqueBlocks : Blocks, copy.Width, copy.Height, 0, bytes, data);
            data += bytes;
        }
        Rlgl.DisableTexture();
        return id;
    }

    private static bool IsDrawnByProcessor()
    {
        var name = Marshal.PtrToStringUTF8((nint)((delegate* unmanaged<uint, byte*>)Find("glGetString"))(Renderer)) ?? "";
        return Array.Exists(drawnByProcessor, name.Contains);
    }

    private static nint Find(string function)
    {
        if (OperatingSystem.IsWindows())
            return NativeLibrary.TryGetExport(NativeLibrary.Load("opengl32.dll"), function, out var old) ? old : FindNewer(function);
        var library = OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1";
        return NativeLibrary.GetExport(NativeLibrary.Load(library), function);
    }

    /// <summary>Finds functions that came after the first version of OpenGL.</summary>
    [LibraryImport("opengl32.dll", EntryPoint = "wglGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindNewer(string function);
}
