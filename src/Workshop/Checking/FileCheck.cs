using System.Text;
using System.Text.Unicode;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds damaged files: invalid characters, and JSON that is cut short or contains a key twice.</summary>
internal static class FileCheck
{
    public static List<ContentProblem> Run(string content)
    {
        var problems = new List<ContentProblem>();
        foreach (var path in Directory.EnumerateFiles(content, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var file = Path.GetRelativePath(content, path).Replace('\\', '/');
            var bytes = File.ReadAllBytes(path);
            if (!Utf8.IsValid(bytes)) problems.Add(new ContentProblem(file, LineOfWrongLetter(bytes), "", "", "this is no UTF-8"));
            else if (path.EndsWith(".json", StringComparison.Ordinal)) ContentReader.Read(file, bytes, problems.Add);
        }
        return problems;
    }

    /// <summary>Null if there is no such file. The checks that use this only run when all files are intact.</summary>
    public static ContentNode? Read(string content, string file)
    {
        var path = Path.Combine(content, file);
        return File.Exists(path) ? ContentReader.Read(file, File.ReadAllBytes(path), static _ => { }) : null;
    }

    private static int LineOfWrongLetter(byte[] bytes)
    {
        var at = 0;
        while (Rune.DecodeFromUtf8(bytes.AsSpan(at), out _, out var length) == System.Buffers.OperationStatus.Done) at += length;
        return 1 + bytes.AsSpan(0, at).Count((byte)'\n');
    }
}
