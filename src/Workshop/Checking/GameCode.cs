using System.Reflection;
using Quellmarch.App;
using Quellmarch.Army;
using Quellmarch.Combat;
using Quellmarch.Scripting;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>The compiled storeys of the game.</summary>
internal static class GameCode
{
    private static readonly Assembly[] storeys =
    [
        typeof(Configuration).Assembly, typeof(Modifier).Assembly, typeof(ArmyPlayerController).Assembly, typeof(TriggerLogic).Assembly,
        typeof(LoaderSceneScript).Assembly,
    ];

    public static IEnumerable<Type> Types => storeys.SelectMany(static storey => storey.GetTypes());

    public static bool Has(MethodBase method) => storeys.Contains(method.Module.Assembly);
}
