using Quellmarch.Bosses;

namespace Quellmarch.Developer;

// Buttons that skip to any part of the fight.
public sealed partial class ClerkZeroArena
{
    private const float Wound = 10000, SkipSpeed = 8;

    private EnemyPeripheralBossAIFirstState? Office => Clerk == null ? null : Clerk.CurrentState as EnemyPeripheralBossAIFirstState;
    private EnemyPeripheralBossAIBeamState? Signing => Clerk == null ? null : Clerk.CurrentState as EnemyPeripheralBossAIBeamState;
    private bool CanSend => Office is { IsBusy: false } && !Clerk!.IsTransitioning;

    /// <summary>0 before the first phase, between phases and after the last.</summary>
    public int Act => Clerk == null || Clerk.CurrentState == null ? 0 : Signing != null ? 3 : Office == Clerk.FirstState ? 1 : 2;

    /// <summary>Goes through the phases in between at high speed.</summary>
    public void SkipTo(int act)
    {
        CallBoss();
        Work.Start(this, HurryTo(act));
    }

    private IEnumerator<Wait> HurryTo(int act)
    {
        var speed = Time.Scale;
        Time.Scale = SkipSpeed;
        while (Act < act && !hasFallen)
        {
            if (Act > 0) Clerk!.controller.health.Kill();
            yield return Wait.Frame;
        }
        Time.Scale = speed;
    }

    private void AddTo(DebugPanelScript panel)
    {
        Add("Act 2", () => SkipTo(2), () => Act < 2 && !hasFallen);
        Add("Act 3", () => SkipTo(3), () => Act < 3 && !hasFallen);
        Add("Wound him", () => Hurt(Wound), () => Act > 0);
        Add("End the act", () => Clerk!.controller.health.Kill(), () => Act > 0);
        Add("Wave", () => Office!.StartWave(), () => CanSend);
        Add("Change places", () => Office!.StartFormationSwap(), () => CanSend);
        Add("Sacrifice", () => Office!.StartSacrifice(), () => CanSend);
        Add("Beams", () => Signing!.LoadBeams(), () => Signing is { IsInChargeStation: true });
        Add("To a station", () => Signing!.EndSalvo(), () => Signing is { Doing: EnemyPeripheralBossAIBeamState.State.FiringBeams });
        Add("Blasts", () => Signing!.LoadBlasts(), () => Signing is { IsInChargeStation: true });
        panel.AddPanelLabel("", label =>
        {
            label.Text.Text = $"Act {Act}, cycle {Office?.CurrentCycle ?? Signing?.Cycle}";
            return Clerk != null;
        });

        void Add(string title, Action press, Func<bool> canPress) => panel.AddButton(title, _ => press(), button => button.SetActive(canPress()));
    }

    private void Hurt(float wound)
    {
        var health = Clerk!.controller.health;
        health.currentHealth = Math.Max(1, health.currentHealth - wound);
    }
}
