using System.Diagnostics.CodeAnalysis;

namespace Quellmarch.Toolbox;

/// <summary>Texts that are composed in code.</summary>
public sealed class LocalizationMemoryProvider : LocalizationProvider
{
    private readonly Dictionary<string, string> strings = [];

    public void Add(string key, string translation) => strings[key] = translation;

    public string? GetLocalizedString(string key) => GetLocalizedString(key, null);

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string? GetLocalizedString(string key, string? defaultValue) => strings.GetValueOrDefault(key) ?? defaultValue;
}
