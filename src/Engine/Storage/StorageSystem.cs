namespace Quellmarch.Engine.Storage;

/// <summary>Lets stored settings reach the disk while the game runs.</summary>
internal sealed class StorageSystem : EngineSystem
{
    public override void Reset() => StoredSettings.EndWorld();

    public override void FrameEnd() => StoredSettings.AfterFrame(Time.UnscaledDelta);

    // A minimised game has no frames.
    public override void Pause(bool paused)
    {
        if (paused) StoredSettings.WriteNow();
    }

    public override void Quit() => StoredSettings.WriteNow();
}
