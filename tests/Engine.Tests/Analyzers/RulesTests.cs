using System.Threading.Tasks;

namespace Quellmarch.Engine.Tests.Analyzers;

public sealed class RulesTests
{
    private const string Unit = "interface IHittable : IEngineObject { int Hits { get; } } class Unit : Component { public int Hits; public Unit? Next; [Living] public Unit? Found() => Get<Unit>(); }\n";

    [Theory]
    [InlineData("unit?.ToString()")]
    [InlineData("unit ?? new Unit()")]
    [InlineData("unit ??= new Unit()")]
    [InlineData("unit is null")]
    [InlineData("unit is not null")]
    [InlineData("unit is {}")]
    [InlineData("unit is { } other")]
    [InlineData("hittable == null")]
    [InlineData("null != hittable")]
    [InlineData("hittable?.Hits")]
    [InlineData("hittable is null")]
    [InlineData("any is null")]
    [InlineData("unit is Unit other")]
    [InlineData("unit is Component")]
    [InlineData("unit!.Next is null")]
    public async Task Null_tests_that_miss_destroyed_objects_are_errors(string expression) =>
        Assert.Equal(["QM0001"], await Check(expression));

    [Theory]
    [InlineData("unit == null")]
    [InlineData("unit != null && unit.Hits > 0")]
    [InlineData("Exists(hittable)")]
    [InlineData("unit is Unit { Hits: 3 }")]
    [InlineData("unit is { Hits: 3 }")]
    [InlineData("unit is { Exists: true } other && other.Hits > 0")]
    [InlineData("unit!.Get<Unit>() is { } other && other.Hits > 0")]
    [InlineData("SceneObject.Find(text!)?.Get<Unit>()?.Found() ?? unit")]
    [InlineData("(Component?)unit is Unit other")]
    [InlineData("text?.Length ?? 0")]
    [InlineData("text is null")]
    public async Task Other_tests_are_fine(string expression) => Assert.Empty(await Check(expression));

    [Theory]
    [InlineData("unit is var other && other != null")]
    [InlineData("text == null && unit!.Get<Unit>() is var other && other == null")]
    public async Task A_null_test_names_its_result_once(string expression) => Assert.Equal(["QM0003"], await Check(expression));

    [Fact]
    public async Task What_is_marked_as_living_comes_from_members_that_are() =>
        Assert.Equal(["QM0002"], await Snippet.Check(Unit + "class A : Component { private Unit? unit = null; [Living] public Unit? Unit() => unit; }"));

    [Theory]
    [InlineData("class A : Component { public Unit target; }")]
    [InlineData("class A : Component { public Unit target; public A() { } }")]
    [InlineData("class A : Component { [Authored] private Unit target; public int M() => target.Hits; }")]
    [InlineData("class A : Component { [Authored] private int hits; public int M() => hits; }")]
    [InlineData("class A : DataAsset { public List<string> names; }")]
    public async Task The_compiler_does_not_ask_for_what_content_sets(string code) =>
        Assert.Empty(await Snippet.Check(Unit + code));

    [Theory]
    [InlineData("class A : Component { private Unit target; public int M() => target.Hits; }", "CS8618", "CS0649")]
    [InlineData("class A : Component { [NotAuthored] public Unit target; public A() { } }", "CS0649", "CS8618")]
    [InlineData("class A : Component { public Action done; }", "CS8618", "CS0649")]
    public async Task The_compiler_still_asks_for_the_rest(string code, params string[] warnings) =>
        Assert.Equal(warnings, await Snippet.Check(Unit + code));

    [Theory]
    [InlineData("class Outer { class Hidden : Component { } }", "QM0101")]
    [InlineData("class A : Component { public A(int i) { } }", "QM0102")]
    [InlineData("class A : Component { class Hidden { public int i; } [Authored] List<Hidden> list = new(); }", "QM0103")]
    [InlineData("class A : Component { [PerUse] Dictionary<int, int> seen = new(); }", "QM0104")]
    public async Task What_copiers_cannot_reach_is_an_error(string code, string error) =>
        Assert.Equal([error], await Snippet.Check(code));

    [Theory]
    [InlineData("class B : A { public void Rest() { } }", "QM0301")]
    [InlineData("class B : A, Resting { public void Rest() { } }")]
    public async Task A_method_that_its_interface_never_calls_is_an_error(string code, params string[] errors) =>
        Assert.Equal(errors, await Snippet.Check("interface Resting { void Rest() { } } class A : Resting { }\n" + code));

    [Theory]
    [InlineData("class A : Component { [Setting] public int hits; }", "QM0201")]
    [InlineData("partial class A : Component { [Setting] public Action? done = null; }", "QM0202")]
    [InlineData("partial class A : Component { [Setting] public int hits; public void OnConfiguration(Configuration c) { } }", "QM0203")]
    [InlineData("partial class A : Component { [Setting] public int hits; public void OnConfiguration(Configuration c) => ReadSettings(); void ReadSettings() { } }")]
    public async Task A_marked_field_that_settings_would_never_reach_is_an_error(string code, params string[] errors) => Assert.Equal(errors,
        await Snippet.Check("using Quellmarch.Settings;\n" + code + "\nnamespace Quellmarch.Settings { class SettingAttribute : Attribute { } interface Configuration { } }"));

    private static Task<string[]> Check(string expression) => Snippet.Check(
        $"{Unit}class Test {{ object? M<T>(Unit? unit, IHittable? hittable, T any, string? text) where T : Unit? {{ return {expression}; }} }}");
}
