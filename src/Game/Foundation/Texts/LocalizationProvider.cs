using System.Diagnostics.CodeAnalysis;

namespace Quellmarch.Foundation;

/// <summary>The texts of one language by key.</summary>
public interface LocalizationProvider
{
    /// <summary>Null if the key has no text.</summary>
    string? GetLocalizedString(string key);

    [return: NotNullIfNotNull(nameof(defaultValue))]
    string? GetLocalizedString(string key, string? defaultValue);
}
