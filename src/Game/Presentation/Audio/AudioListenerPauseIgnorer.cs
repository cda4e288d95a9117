using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>What its object and the children hold of sounds goes on while the game is paused.</summary>
public sealed class AudioListenerPauseIgnorer : Component
{
    // The sources of the whole tree exist by now.
    protected override void OnAssembled()
    {
        var sources = new List<IPausableAudio>();
        Object.GetAllInChildren(sources);
        foreach (var source in sources) source.IgnorePause();
    }
}
