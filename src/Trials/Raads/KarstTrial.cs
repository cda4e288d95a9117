using Quellmarch.Bosses;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>Triggers all animations of Karst and his portal, and lists their callbacks with the time.</summary>
internal sealed class KarstTrial : Component
{
    private const int Lines = 9;
    private const float Seconds = 3; // for continuous animations

    public List<RaadBossModel> bosses = [];
    public List<RaadBossPortalModel> portals = [];
    public SceneObject figure = null!;
    public RaadBossDeathCrackModelScript crack = null!;

    private readonly Queue<string> answers = new();
    private TextMesh text = null!;
    private RaadBossPowerType power;
    private RaadBossPowerPosition hand = RaadBossPowerPosition.LEFT;
    private double ordered;

    protected override void OnStart()
    {
        text = Get<TextMesh>()!;
        TrialColumn.Add(this, new Vector2(-180, 0),
            ("Portal comes", () => Portals("portal comes", (portal, told) => portal.Spawn(() => told("boss may come")))),
            ("Open", () => Portals("open", static (portal, _) => portal.Open())),
            ("Close", () => Portals("close", static (portal, _) => portal.Close())),
            ("Alert", () => Portals("alert", static (portal, _) => portal.Alert())),
            ("Wrap", () => Portals("wrap", static (portal, _) => portal.PlayWrapEffect(portal.Transform.Position.ToVector2()))),
            ("Death effect", () => Portals("death effect", static (portal, _) => portal.PlayDeathEffect())),
            ("Destroyed", () => Portals("destroyed", static (portal, _) => portal.ShowDestroyed())),
            ("Portal's pit", () => Leave(crack.PlayPortalDead)),
            ("Boss's pit", () => Leave(crack.PlayBossDead)),
            ("Begin anew", () => Leave(null)));
        TrialColumn.Add(bosses[0], new Vector2(-64, 0),
            ("Spawn", () => Bosses("spawn", static (boss, told) => boss.Spawn(() => told("spawned")))),
            ("Respawn", () => Bosses("respawn", static (boss, told) => boss.Respawn(() => told("respawned")))),
            ("Idle", () => Bosses("idle", static (boss, _) => boss.Idle())),
            ("Hit", () => Bosses("hit", static (boss, told) => boss.Hit(() => told("hit over")))),
            ("Next power", ChoosePower),
            ("Other hand", ChooseHand),
            ("Cast", () => Bosses("cast", (boss, told) => boss.CastPower(() => told("cast event"), () => told("cast over"), power, hand, Seconds))),
            ("Fire", () => Bosses("fire", (boss, told) => boss.FirePower(() => told("fire event"), () => told("fire over"), power, hand, Seconds))),
            ("Repulsion", () => Bosses("repulsion", static (boss, told) => boss.FireRepulsion(() => told("repulsion event"), () => told("repulsion over")))),
            ("Spark", () => Bosses("spark", static (boss, told) => boss.FireSpark(() => told("spark event"), () => told("spark over")))),
            ("Rage", () => Bosses("rage", static (boss, _) => boss.StartTotalRage())),
            ("End rage", () => Bosses("end rage", static (boss, told) => boss.StopTotalRage(() => told("rage over")))),
            ("Rage is off", () => Bosses("rage is off", static (boss, _) => boss.OnTotalRageStopped())),
            ("Death", () => Bosses("death", static (boss, told) => boss.Death(() => told("dead")))),
            ("Final death", () => Bosses("final death", static (boss, _) => boss.PlayFinalDeath())));
    }

    private void Bosses(string order, Action<RaadBossModel, Action<string>> give) => Order(bosses, order, give);

    private void Portals(string order, Action<RaadBossPortalModel, Action<string>> give) => Order(portals, order, give);

    private void Order<T>(List<T> views, string order, Action<T, Action<string>> give) where T : Component
    {
        ordered = Time.Now;
        Write("> " + order);
        foreach (var view in views) give(view, answer => Write($"{Time.Now - ordered:0.0} s  {view.GetType().Name}: {answer}"));
    }

    private void ChoosePower()
    {
        power = (RaadBossPowerType)(((int)power + 1) % Enum.GetValues<RaadBossPowerType>().Length);
        Write($"power: {power}, {hand}");
    }

    private void ChooseHand()
    {
        hand = hand == RaadBossPowerPosition.LEFT ? RaadBossPowerPosition.RIGHT : RaadBossPowerPosition.LEFT;
        Write($"power: {power}, {hand}");
    }

    /// <summary>Like in the stage: the figures disappear, and something is left behind.</summary>
    private void Leave(Action? rest)
    {
        figure.SetActive(rest == null);
        crack.model.Object.SetActive(false);
        foreach (var portal in portals) portal.Object.SetActive(true);
        rest?.Invoke();
    }

    private void Write(string line)
    {
        answers.Enqueue(line);
        if (answers.Count > Lines) answers.Dequeue();
        text.Text = string.Join('\n', answers);
    }
}
