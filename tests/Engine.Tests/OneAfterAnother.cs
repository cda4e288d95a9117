using Quellmarch.Engine.Tests;
using Xunit.Sdk;
using Xunit.v3;

// The engine's state is static and not synchronized, so the tests of one project run one after another.
[assembly: Parallelization(Mode = ParallelMode.None)]

// By default the order depends on the folder of the project, so a test that disturbs the next one would only do so for some people.
[assembly: TestCollectionOrderer(typeof(ByName))]
[assembly: TestMethodOrderer(typeof(ByName))]
[assembly: TestCaseOrderer(typeof(ByName))]

namespace Quellmarch.Engine.Tests;

/// <summary>The same order everywhere.</summary>
public sealed class ByName : ITestCollectionOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        Order(collections, static collection => collection.TestCollectionDisplayName);

    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> methods) where T : notnull, ITestMethod =>
        Order(methods, static method => method?.MethodName);

    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> cases) where T : notnull, ITestCase =>
        Order(cases, static one => one.TestCaseDisplayName);

    private static List<T> Order<T>(IReadOnlyCollection<T> all, Func<T, string?> name) => [.. all.OrderBy(name, StringComparer.Ordinal)];
}
