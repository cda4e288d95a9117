using System.Diagnostics.CodeAnalysis;
using Quellmarch.Foundation;

namespace Quellmarch.Settings;

/// <summary>
/// One block of the settings tree: values by name, and blocks inside it. Every component that can be tuned reads its
/// numbers from the block that its object is given.
/// <para>Getters without a default raise an error that names a missing key. Numbers and switches convert into each
/// other; texts, intervals and blocks asked of a value of another kind read as null, whatever the default.</para>
/// <para>Intervals and blocks are handed out as they are, not as copies: copy before changing them.</para>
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

    /// <summary>The value of a level, counted from 0: a list repeats its last element, a single value serves every level.</summary>
    int GetIntFromArray(string name, int index);
    /// <inheritdoc cref="GetIntFromArray"/>
    float GetFloatFromArray(string name, int index);
    /// <inheritdoc cref="GetIntFromArray"/>
    string GetStringFromArray(string name, int index);

    /// <summary>The length of a list of <typeparamref name="T"/>; 1 for any other value.</summary>
    int GetItemsCount<T>(string name);

    /// <summary>Copies the list to the front of the buffer and returns its length; 0 when the key is missing.</summary>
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
    /// <summary>The block at a dotted path ("player.energy"), or the default when any step of it is missing.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))] Configuration? GetConfigurationFromPath(string path, Configuration? defaultValue);

    /// <summary>Writes a value at a dotted path and creates the blocks on the way.</summary>
    void SetValue<T>(string key, T o);
    void SetConfiguration(string key, Configuration? configuration);
    /// <summary>Stores a copy of this tree's entry <paramref name="baseConfigurationKey"/>, changed by the overrides.</summary>
    void SetConfiguration(string key, string baseConfigurationKey, Configuration? overrides);
    void SetBool(string key, bool b);
    void SetInt(string key, int i);
    void SetFloat(string key, float f);
    void SetString(string key, string? s);
    void SetIntArray(string key, int[]? array);
    void SetFloatArray(string key, float[]? array);
    void SetStringArray(string key, string[]? array);
    void SetInterval(string key, float a, float b);

    /// <summary>The keys of this block in the order in which they were first set; null where a value is no block.</summary>
    IReadOnlyCollection<string>? GetKeys();
}
