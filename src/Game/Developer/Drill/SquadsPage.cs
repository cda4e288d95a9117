using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Goes to the ground of each kind of squad, and does there what else only a battle does.</summary>
internal sealed class SquadsPage : TrialPage
{
    private static readonly Vector2 view = new(130, 20); // from the squad to the middle of the picture

    private readonly List<DrillGround> grounds = [];
    private DrillGround shown = null!; // from the start on

    public override string Title => "Squads";

    public DrillGround Shown => shown;

    public override IEnumerable<Trial> GetTrials()
    {
        foreach (var ground in grounds) yield return new Trial(ground.Object.Name, ground == shown ? Tone.Green : Tone.Grey, () => Show(ground));
        yield return new Trial("New squad", Tone.Blue, () => shown.Deploy());
        yield return new Trial("New enemies", Tone.Red, () => shown.SendEnemies());
        yield return new Trial("Hurt them", Tone.Red, () => ForEach(static unit => unit.GetHealthComponent()!.SetFactor(0.4f)));
        yield return new Trial("Fell one", Tone.Red, FellOne);
    }

    public void DeployAll() => grounds.ForEach(static ground => ground.Deploy());

    public void ForEach(Action<SceneObject> act)
    {
        var squad = shown.Squad;
        if (squad == null) return;
        foreach (var slot in squad.squadSlots.ToList())
            if (slot.unit != null) act(slot.unit);
    }

    protected override void OnAssembled()
    {
        SceneObject.FindAll(grounds);
        shown = grounds[0];
    }

    private void Show(DrillGround ground)
    {
        shown = ground;
        UniqueGameObjects.GetScrollManager()!.TweenCameraPosition(ground.Transform.Position.ToVector2() + view, round: true, 0.3f, Easing.QuadOut);
    }

    private void FellOne()
    {
        if (shown.Squad is var squad && squad != null && squad.squadSlots.FindLast(static slot => slot.unit != null) is { } slot)
            slot.unit!.GetHealthComponent()!.Kill();
    }
}
