namespace Quellmarch.Settings;

/// <summary>The kinds of value a settings entry can hold.</summary>
public enum ConfigurationValueType
{
    Int,
    Float,
    Bool,
    String,
    IntArray,
    FloatArray,
    StringArray,
    BoolArray,
    Interval,
    Configuration,
    Object,
}
