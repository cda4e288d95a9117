using Quellmarch.Engine.Text;

namespace Quellmarch.Engine.Interface;

internal sealed class InterfaceSystem : EngineSystem
{
    public override void BeginFrame() => GlyphAtlas.LetGoOfOld();
}
