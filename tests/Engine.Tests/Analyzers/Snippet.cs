using System.Threading.Tasks;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Quellmarch.Engine.Analyzers;

namespace Quellmarch.Engine.Tests.Analyzers;

/// <summary>Compiles a few lines against the engine, with our rules and the suppressor active.</summary>
internal static class Snippet
{
    private const string Head = """
        #nullable enable
        using System; using System.Collections.Generic; using Quellmarch.Engine; using static Quellmarch.Engine.EngineObjects;

        """;

    private static readonly MetadataReference[] references =
        ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
        .Select(MetadataReference (path) => MetadataReference.CreateFromFile(path)).ToArray();

    /// <summary>The ids of all warnings and errors that remain, in source order.</summary>
    public static async Task<string[]> Check(string code)
    {
        var tree = CSharpSyntaxTree.ParseText(Head + code, cancellationToken: TestContext.Current.CancellationToken);
        var compilation = CSharpCompilation.Create("Snippet", [tree], references,
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, allowUnsafe: true));
        var diagnostics = await compilation
            .WithAnalyzers([new DestroyedObjectRules(), new CopierRules(), new SettingRules(), new DefaultMethodRules(), new AuthoredFieldSuppressor()])
            .GetAllDiagnosticsAsync(TestContext.Current.CancellationToken);
        return diagnostics.Where(d => d.Severity >= DiagnosticSeverity.Warning && !d.IsSuppressed)
            .OrderBy(d => d.Location.SourceSpan.Start).Select(d => d.Id).ToArray();
    }
}
