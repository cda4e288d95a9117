using System.Text.Json;

namespace Quellmarch.Engine.Storage;

/// <summary>Faults in texts that are the player's own.</summary>
public static class JsonFaults
{
    /// <summary>Where the text stops making sense. The exception's message may repeat all that follows there, and doesn't belong into a log.</summary>
    public static string Place(this JsonException fault) => $"line {fault.LineNumber + 1}, byte {fault.BytePositionInLine + 1} {fault.Path}".TrimEnd();
}
