using Quellmarch.Developer;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Game.Tests.Developer;

public sealed class TextureMemoryTests : IDisposable
{
    public TextureMemoryTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void It_names_what_is_loaded_twice_and_adds_up_more_than_two_gigabytes()
    {
        TextureMemoryDebugger.Toggle();
        GameLoop.Run(2);
        var debugger = SceneObject.FindFirst<TextureMemoryDebugger>()!;
        debugger.IgnoreTextureNames.Add("own");
        debugger.Measure([Make("sheet"), Make("ground"), Make("sheet"), Make("known"), Make("known")]);
        Assert.Equal("Textures: 5, Memory: 5242880KB ~ 5120MB.", debugger.Text);
        Assert.Equal($"Duplicated texture detected:{Environment.NewLine}sheet (2)", debugger.Toast);

        debugger.Measure([Make("sheet"), Make("ground")]);
        Assert.Null(debugger.Toast);
    }

    // A gigabyte each, if anything were ever drawn into them.
    private static Texture Make(string name) => new RenderTexture(name, 16384, 16384).Texture;
}
