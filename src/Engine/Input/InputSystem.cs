namespace Quellmarch.Engine;

internal sealed class InputSystem : EngineSystem
{
    public override void Reset()
    {
        InputScript.Clear();
        InputState.Reset();
        MousePointer.Reset();
    }

    public override void BeginFrame()
    {
        InputScript.Play();
        InputState.BeginFrame();
    }
}
