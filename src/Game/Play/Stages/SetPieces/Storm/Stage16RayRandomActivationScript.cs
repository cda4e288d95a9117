namespace Quellmarch.Stages;

/// <summary>Switches its first child off and on again after random pauses, like lightning.</summary>
public sealed class Stage16RayRandomActivationScript : Component
{
    /// <summary>Seconds.</summary>
    public float randomMinTime, randomMaxTime = 4;

    /// <summary>The child's next state.</summary>
    public bool flag;

    protected override void OnStart() => Work.Start(this, Flicker());

    private IEnumerator<Wait> Flicker()
    {
        yield return Wait.Frame;
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(randomMinTime, randomMaxTime));
            Transform.Child(0).Object.SetActive(flag);
            flag = !flag;
        }
    }
}
