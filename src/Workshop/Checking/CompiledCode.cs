using System.Reflection;
using System.Reflection.Emit;

namespace Quellmarch.Workshop.Checking;

/// <summary>The instructions of compiled methods.</summary>
internal static class CompiledCode
{
    private static readonly Dictionary<int, OpCode> operations =
        typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static operation => operation.Value & 0xffff);

    /// <summary>Each instruction with the number by which its module knows the text or method that it refers to.</summary>
    public static IEnumerable<(OpCode Operation, int Token)> Of(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code) yield break;
        for (var at = 0; at < code.Length;)
        {
            int value = code[at++];
            if (value == 0xfe) value = 0xfe00 | code[at++];
            var operation = operations[value];
            yield return (operation, operation.OperandType is OperandType.InlineString or OperandType.InlineMethod ? BitConverter.ToInt32(code, at) : 0);
            at += SizeOf(operation.OperandType, code, at);
        }
    }

    /// <summary>Also finds methods of generic classes and generic methods.</summary>
    public static MethodBase? FindMethod(MethodBase caller, int token) =>
        caller.Module.ResolveMethod(token, caller.DeclaringType?.GetGenericArguments(), caller.IsGenericMethod ? caller.GetGenericArguments() : null);

    private static int SizeOf(OperandType operand, byte[] code, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
        _ => 4,
    };
}
