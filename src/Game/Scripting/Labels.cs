using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Names for what events, conditions and actions say of themselves. What is gone or was never there has the other one.</summary>
internal static class Labels
{
    public static string Of(SceneObject? o, string missing = "") => o == null ? missing : o.Name;

    public static string Of(Component? component, string missing = "") => component == null ? missing : component.Object.Name;

    public static string Of(Transform? transform, string missing = "") => transform == null ? missing : transform.Object.Name;
}
