using System.Runtime.CompilerServices;

namespace Quellmarch.Game.Tests;

/// <summary>The tests run as developers do, with everything that is only logged for them.</summary>
internal static class DevelopersLog
{
    [ModuleInitializer]
    internal static void Enable() => EngineLog.IsLogEnabled = true;
}
