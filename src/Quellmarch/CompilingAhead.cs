using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;
using Quellmarch.Engine;
using Quellmarch.Windows;

namespace Quellmarch.Program;

/// <summary>
/// Compiles the game's code while the player is at the title. Otherwise, each thing that happens for the first time in the first
/// battle would hold up its frame. It takes another processor about two seconds.
/// </summary>
internal static class CompilingAhead
{
    private const BindingFlags All = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly string[] inBattle = ["Quellmarch.Engine", "Quellmarch.Game"];

    private static bool hasBegun;

    /// <summary>Not sooner, because it would delay the title.</summary>
    public static void BeginAtTitle() => Scenes.Loaded.Add(static scene =>
    {
        if (hasBegun || scene != LoadingSceneScript.MAIN_MENU_SCENE_NAME) return;
        hasBegun = true;
        new Thread(CompileAll) { IsBackground = true, Priority = ThreadPriority.Lowest }.Start();
    });

    public static void CompileAll()
    {
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (Array.Exists(inBattle, name => assembly.GetName().Name!.StartsWith(name, StringComparison.Ordinal)))
                foreach (var type in assembly.GetTypes())
                    foreach (var method in type.GetMembers(All).OfType<MethodBase>())
                        Compile(method);
    }

    private static void Compile(MethodBase method)
    {
        if (method.IsAbstract || method.ContainsGenericParameters || method.DeclaringType!.ContainsGenericParameters) return;
        try { RuntimeHelpers.PrepareMethod(method.MethodHandle); }
        catch (Exception) { } // code for another system; whoever calls it gets the error
    }
}
