using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Each digit plays a case, which is named as its object. A case that is switched off stays out.</summary>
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
