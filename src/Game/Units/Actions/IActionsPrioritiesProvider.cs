namespace Quellmarch.Units;

/// <summary>Ranks actions, by the names of their classes or by shared keys.</summary>
public interface IActionsPrioritiesProvider
{
    Dictionary<string, int> GetPriorities();
}
