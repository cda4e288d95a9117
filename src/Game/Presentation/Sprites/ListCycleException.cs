namespace Quellmarch.Presentation;

/// <summary>Thrown when a property list includes itself, directly or through others.</summary>
public sealed class ListCycleException(string failure, IEnumerable<string> open, string path)
    : Exception($"{failure}: it includes itself ({string.Join(" > ", open)} > {path})");
