using System.Diagnostics.CodeAnalysis;

namespace Quellmarch.Settings;

/// <summary>
/// One block of the settings tree: named values and further blocks. Every component with adjustable numbers reads them from
/// the block assigned to its object.
/// <para>Getters without a default throw an error that names the missing key. Numbers and switches can be read as each other.
/// Reading a value of a different type as a text, interval or block returns null, whatever the default.</para>
/// <para>Intervals and blocks aren't copied when they are read: copy them before changing them.</para>
/// </summary>
public interface Configuration
{
    bool HasValue(string name);
    ConfigurationValueType GetValueType(string name);

    int GetInt(string name, int defaultValue);
    int GetInt(string name);
    float GetFloat(string name, float defaultValue);
    float GetFloat(string name);
    string GetString(string name);
    [return: NotNullIfNotNull(nameof(defaultValue))] string? GetString(string name, string? defaultValue);
    bool GetBool(string name, bool defaultValue);

    /// <summary>
    /// The value for a level, counted from 0. If a list is too short, its last element is used; a single value applies to every
    /// level.
    /// </summary>
    int GetIntFromArray(string name, int index);
    /// <inheritdoc cref="GetIntFromArray"/>
    float GetFloatFromArray(string name, int index);
    /// <inheritdoc cref="GetIntFromArray"/>
    string GetStringFromArray(string name, int index);

    /// <summary>The length of a list of <typeparamref name="T"/>; 1 for any other value.</summary>
    int GetItemsCount<T>(string name);

    /// <summary>Copies the list to the start of the buffer and returns its length; 0 if the key is missing.</summary>
    int GetIntArray(string name, int[] array);
    /// <inheritdoc cref="GetIntArray"/>
    int GetFloatArray(string name, float[] array);
    /// <inheritdoc cref="GetIntArray"/>
    int GetStringArray(string name, string[] array);
    /// <inheritdoc cref="GetIntArray"/>
    int GetBoolArray(string name, bool[] array);

    Interval GetInterval(string key);
    [return: NotNullIfNotNull(nameof(defaultValue))] Interval? GetInterval(string key, Interval? defaultValue);

    Configuration GetConfiguration(string key);
    [return: NotNullIfNotNull(nameof(defaultValue))] Configuration? GetConfiguration(string key, Configuration? defaultValue);
    /// <summary>The block at a dotted path ("player.energy"), or the default if any part of the path is missing.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))] Configuration? GetConfigurationFromPath(string path, Configuration? defaultValue);

    /// <summary>Writes a value at a dotted path and creates missing blocks.</summary>
    void SetValue<T>(string key, T o);
    void SetConfiguration(string key, Configuration? configuration);
    /// <summary>Copies this tree's entry <paramref name="baseConfigurationKey"/>, applies the overrides and stores the result.</summary>
    void SetConfiguration(string key, string baseConfigurationKey, Configuration? overrides);
    void SetBool(string key, bool b);
    void SetInt(string key, int i);
    void SetFloat(string key, float f);
    void SetString(string key, string? s);
    void SetIntArray(string key, int[]? array);
    void SetFloatArray(string key, float[]? array);
    void SetStringArray(string key, string[]? array);
    void SetInterval(string key, float a, float b);

    /// <summary>The keys of this block in the order in which they were added; null if this is a value.</summary>
    IReadOnlyCollection<string>? GetKeys();
}
