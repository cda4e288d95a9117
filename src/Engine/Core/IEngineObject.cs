using System.Diagnostics.CodeAnalysis;

namespace Quellmarch.Engine;

/// <summary>
/// The base of every interface that components implement. Check with <c>Exists(x)</c>: an interface variable can't tell by itself
/// that its object was destroyed.
/// </summary>
public interface IEngineObject
{
    bool Exists { get; }
}

/// <summary>Provides <c>Exists(x)</c>, which every project of the game uses without naming this class.</summary>
public static class EngineObjects
{
    public static bool Exists([NotNullWhen(true)] IEngineObject? x) => (object?)x != null && x.Exists;
}
