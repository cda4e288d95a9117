namespace Quellmarch.Workshop.Building;

/// <summary>A source of pictures that doesn't need its whole folder, so that a change elsewhere in it doesn't make its sheet again.</summary>
public interface IDrawnBy
{
    /// <summary>Code that names the classes from which its pictures begin.</summary>
    string DrawnBy { get; }
}
