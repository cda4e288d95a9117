namespace Quellmarch.Units;

/// <summary>Provides the priorities of actions, by class name or by shared keys.</summary>
public interface IActionsPrioritiesProvider
{
    Dictionary<string, int> GetPriorities();
}
