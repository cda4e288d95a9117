using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>One page of the <see cref="TrialPanel"/> on the same object. A new page only has to be added there.</summary>
internal abstract class TrialPage : Component
{
    public abstract string Title { get; }

    /// <summary>The current buttons. They are requested again after each press.</summary>
    public abstract IEnumerable<Trial> GetTrials();
}

/// <summary>A button. Green means that it is on.</summary>
internal readonly record struct Trial(string Name, Tone Tone, Action Press);
