namespace Quellmarch.Developer;

/// <summary>Each number key runs a test case. The name of the case is that of its object. Cases that are switched off are left out.</summary>
internal sealed class BugTestRunnerScript : BaseTestSceneScript
{
    private const int MostCases = 8;

    public BugTestCaseScript[] testCases = [];

    protected override void OnStart()
    {
        base.OnStart();
        for (var i = 0; i < Math.Min(testCases.Length, MostCases); i++)
        {
            var testCase = testCases[i];
            Keys.Released(Key.Alpha1 + i, testCase.Object.Name, () =>
            {
                if (!testCase.Enabled) return;
                testCase.Configure();
                testCase.Run();
            });
        }
    }
}
