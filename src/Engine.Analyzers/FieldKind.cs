namespace Quellmarch.Engine.Analyzers;

/// <summary>How content sets a field and how a copy of its owner takes it over.</summary>
internal enum FieldKind
{
    /// <summary>Content can't set it, and copies leave it alone: delegates, dictionaries, services.</summary>
    None,

    /// <summary>Copied as it is: numbers, texts, and everything that is shared by name (templates, data assets, clips).</summary>
    Value,

    /// <summary>A scene object or component: replaced by its copy when it is inside the copied tree.</summary>
    Reference,

    /// <summary>A class that only holds values: copied deeply.</summary>
    Record,

    /// <summary>A struct that holds references, records or lists: copied field by field.</summary>
    Struct,

    /// <summary>A list or an array, copied element by element.</summary>
    List,

    /// <summary>A type parameter: decided at run time.</summary>
    Open,
}
