namespace Quellmarch.Settings;

/// <summary>
/// Names the place in the settings from which a field gets its value: <c>[Setting("drone.cooldown")]</c> is "cooldown" in the block
/// "drone" of the object's entry. A record gets it in its first field, as in content, or in the one that <see cref="Into"/> names.
/// An object with a method <c>Configure(Configuration)</c>, such as a damage, gets the whole block.
/// <para>At a class, it fills what the class inherits: <c>[Setting("drone.cooldown", Into = "cooldown")]</c>.</para>
/// <para>With a question mark behind a key, it may be missing, and the field keeps its value: <c>"drone?.cooldown"</c> if there can
/// be no "drone", <c>"drone.cooldown?"</c> if there can be one without a cooldown. Other missing keys are errors.</para>
/// <para>The compiler writes the class's <c>OnConfiguration</c> from this, so the class has to be <c>partial</c>. If the class has its own
/// because it does more than copy values, that has to call <c>ReadSettings(configuration)</c>.</para>
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class SettingAttribute(string path) : Attribute
{
    /// <param name="path">Where the value is.</param>
    /// <param name="otherwise">The value if the last key is missing.</param>
    public SettingAttribute(string path, object? otherwise) : this(path) => (Otherwise, HasDefault) = (otherwise, true);

    public string Path { get; } = path;
    public object? Otherwise { get; }
    public bool HasDefault { get; }

    /// <summary>The part of the field that gets the value, such as "maxRange"; at a class, the inherited field, such as "range.maxRange".</summary>
    public string? Into { get; init; }
}
