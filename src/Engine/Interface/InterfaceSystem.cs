using Quellmarch.Engine.Text;

namespace Quellmarch.Engine.Interface;

/// <summary>The interface's work in each frame: pointer events and Escape before the game's own steps, layout after them.</summary>
internal sealed class InterfaceSystem : EngineSystem
{
    public override void Reset() => Pointers.Reset();

    public override void BeginFrame() => GlyphAtlas.LetGoOfOld();

    public override void BeforeFrame()
    {
        Pointers.Update();
        EscapeTaker.Update();
    }

    public override void Settled() => Canvases.Settle();
}
