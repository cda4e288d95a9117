using System.Text.Json;

namespace Quellmarch.Engine.Storage;

/// <summary>Errors in texts that belong to the player.</summary>
public static class JsonFaults
{
    /// <summary>Where the text becomes invalid. The exception's message may quote everything that follows, which doesn't belong in a log.</summary>
    public static string Place(this JsonException fault) => $"line {fault.LineNumber + 1}, byte {fault.BytePositionInLine + 1} {fault.Path}".TrimEnd();
}
