using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>One page of the <see cref="TrialPanel"/> whose object it is on. A new one only has to be put there.</summary>
internal abstract class TrialPage : Component
{
    public abstract string Title { get; }

    /// <summary>Its buttons now. They are asked for anew after each press.</summary>
    public abstract IEnumerable<Trial> GetTrials();
}

/// <summary>A button: a green one is on.</summary>
internal readonly record struct Trial(string Name, Tone Tone, Action Press);
