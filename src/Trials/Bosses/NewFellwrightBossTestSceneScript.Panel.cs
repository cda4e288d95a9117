using Quellmarch.Bosses;

namespace Quellmarch.Developer;

// Buttons that skip to any part of the fight.
public sealed partial class NewFellwrightBossTestSceneScript
{
    private const float Wound = 10000;

    private FellwrightBossControllerImplementation Boss => bossControllerObject.Get<FellwrightBossControllerImplementation>()!;

    private void AddTo(DebugPanelScript panel)
    {
        Add("Wound him", () => Boss.Health.currentHealth = Math.Max(1, Boss.Health.currentHealth - Wound));
        Add("Heal him", () => Boss.Health.SetToMax());
        Add("Bombs", () => Boss.BombAttack());
        Add("Stomp", () => Boss.StompAttack());
        Add("Blast", () => Boss.ForceBlast(KeyBlast));
        Add("Hide", () => Boss.EnterHiddenState());
        Add("Kill him", () => Boss.Health.Kill());
        Add("To the east", () => Skip(1));
        Add("To my home", () => Skip(2));
        panel.AddButton("Let somebody play", static _ => new SceneObject("Player of the stage").Add<GrumbleWinner>());
        panel.AddPanelLabel("", label =>
        {
            label.Text.Text = $"{Boss.CurrentState} {Boss.CurrentCycle}, place {CurrentLocation + 1}";
            return bossControllerObject.ActiveSelf;
        });
        panel.AddPanelLabel("", label =>
        {
            if (!bossControllerObject.ActiveSelf || !BossIsAttacking) return false;
            label.Text.Text = $"{Boss.AttackingState.RemainingTime:0} s, hides below {Boss.AttackingState.HealthToHide:0}";
            return true;
        });

        // The buttons are only shown once he is there.
        void Add(string title, Action press) => panel.AddButton(title, _ => press(), button => button.SetActive(bossControllerObject.ActiveSelf));
    }

    private void Skip(int location)
    {
        Boss.Model.Hide();
        SkipTo(location);
    }
}
