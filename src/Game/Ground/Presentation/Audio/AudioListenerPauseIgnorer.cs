namespace Quellmarch.Presentation;

/// <summary>Lets the sounds of its object and its children continue while the game is paused.</summary>
public sealed class AudioListenerPauseIgnorer : Component
{
    // All sound sources in the tree exist by now.
    protected override void OnAssembled()
    {
        var sources = new List<IPausableAudio>();
        Object.GetAllInChildren(sources);
        foreach (var source in sources) source.IgnorePause();
    }
}
