using System.Reflection;
using System.Reflection.Emit;

namespace Quellmarch.Workshop.Checking;

/// <summary>The instructions of compiled methods.</summary>
internal static class CompiledCode
{
    private static readonly Dictionary<int, OpCode> operations =
        typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static operation => operation.Value & 0xffff);

    /// <summary>Each instruction with the number by which its module knows the text or method that it refers to.</summary>
    public static IEnumerable<(OpCode Operation, int Token)> Of(MethodBase method) => StepsOf(method)
        .Select(static step => (step.Operation, step.Operation.OperandType is OperandType.InlineString or OperandType.InlineMethod ? step.Operand : 0));

    public static IEnumerable<Instruction> StepsOf(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code) yield break;
        for (var at = 0; at < code.Length;)
        {
            var start = at;
            int value = code[at++];
            if (value == 0xfe) value = 0xfe00 | code[at++];
            var operation = operations[value];
            var size = SizeOf(operation.OperandType, code, at);
            var operand = size switch { 1 => (sbyte)code[at], 2 => BitConverter.ToInt16(code, at), 4 => BitConverter.ToInt32(code, at), _ => 0 };
            at += size;
            var isJump = operation.OperandType is OperandType.InlineBrTarget or OperandType.ShortInlineBrTarget;
            yield return new Instruction(start, operation, operand, isJump ? at + operand : -1);
        }
    }

    /// <summary>Also finds methods of generic classes and generic methods.</summary>
    public static MethodBase? FindMethod(MethodBase caller, int token) =>
        caller.Module.ResolveMethod(token, caller.DeclaringType?.GetGenericArguments(), caller.IsGenericMethod ? caller.GetGenericArguments() : null);

    public static FieldInfo FindField(MethodBase user, int token) =>
        user.Module.ResolveField(token, user.DeclaringType?.GetGenericArguments(), user.IsGenericMethod ? user.GetGenericArguments() : null)!;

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

/// <param name="At">Its place in the method.</param>
/// <param name="Target">The place to which it may jump; otherwise -1.</param>
internal readonly record struct Instruction(int At, OpCode Operation, int Operand, int Target);
