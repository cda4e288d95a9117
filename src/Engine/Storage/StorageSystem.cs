namespace Quellmarch.Engine.Storage;

/// <summary>Writes stored settings to disk while the game runs.</summary>
internal sealed class StorageSystem : EngineSystem
{
    public override void Reset() => StoredSettings.EndWorld();

    public override void FrameEnd() => StoredSettings.AfterFrame(Time.UnscaledDelta);

    // A minimized game has no frames.
    public override void Pause(bool paused)
    {
        if (paused) StoredSettings.WriteNow();
    }

    public override void Quit() => StoredSettings.WriteNow();
}
