using System.Runtime.CompilerServices;
using Quellmarch.Foundation;

namespace Quellmarch.Game.Tests;

/// <summary>The tests run as developers do, with everything that is only logged for them.</summary>
internal static class DevelopersLog
{
    [ModuleInitializer]
    internal static void Enable() => EngineLog.IsLogEnabled = true;
}
