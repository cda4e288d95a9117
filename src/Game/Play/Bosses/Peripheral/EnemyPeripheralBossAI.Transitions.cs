
namespace Quellmarch.Bosses;

// What happens between the phases.
public sealed partial class EnemyPeripheralBossAI
{
    private const float TimeBetweenExplosions = 0.03f;

    private readonly PoolableReferenceList<EnemyPeripheralBossMinionController> doomedMinions = new();
    private readonly PoolableReferenceList<EnemyPeripheralBossCrawlerController> doomedCrawlers = new();
    private bool isExplodingUnits;

    private IEnumerator<Wait> BeginFirstState()
    {
        LeaveState();
        yield return Wait.Seconds(configuration.transitionEndDuration);
        EnterFirstState();
        transitioning = cinematic = false;
    }

    /// <summary>He loses his shell.</summary>
    private IEnumerator<Wait> BeginSecondState()
    {
        EndAct(EventFirstStateCompleted);
        yield return Wait.While(() => isExplodingUnits);

        controller.model.DestroyArmor();
        var eye = controller.model.GetEyeModel();
        yield return Wait.While(eye.IsDestroyingArmor);

        if (controller.dialog != null)
        {
            eye.TauntRandomLoop();
            yield return Wait.For(Work.Start(this, Speak(configuration.randomDialogsTransition1)));
        }
        ShowNewHealth(configuration.state2.health, 1);
        eye.Idle();
        EnterSecondState();
        yield return Wait.Seconds(configuration.transitionEndDuration);
        transitioning = false;
    }

    /// <summary>He loses his files, and the hatch with them.</summary>
    private IEnumerator<Wait> BeginThirdState()
    {
        EndAct(EventSecondStateCompleted);
        yield return Wait.While(() => isExplodingUnits);

        var eye = controller.model.GetEyeModel();
        controller.model.DestroyCore();
        controller.spawnerController.Model.Death();
        yield return Wait.While(eye.IsDestroyingCoreArmor);

        eye.IdleCrazy();
        if (controller.dialog != null) yield return Wait.For(Work.Start(this, Speak(configuration.randomDialogsTransition2)));
        ShowNewHealth(configuration.state3.health, 2);
        EnterThirdState();
        yield return Wait.Seconds(configuration.transitionEndDuration);
        transitioning = false;
    }

    private IEnumerator<Wait> Fall()
    {
        LeaveState();
        controller.StopPointing();
        HidePanel();
        EventThirdStateCompleted.Raise(this);
        controller.model.Death();
        if (controller.dialog != null) Work.Start(this, Speak(configuration.lastWords));
        yield return Wait.While(controller.model.IsDying);
        controller.DismissBeams();
        transitioning = cinematic = false;
    }

    private void LeaveState()
    {
        currentState?.OnExit();
        currentState = null;
        transitioning = cinematic = true;
    }

    private void EndAct(Event<EnemyPeripheralBossAI> completed)
    {
        LeaveState();
        HidePanel();
        controller.StopSpawning();
        completed.Raise(this);
        Work.Start(this, ExplodeUnits());
    }

    /// <summary>Until the next act, even if the rest of the HUD is hidden and shown meanwhile.</summary>
    private void HidePanel()
    {
        if (controller.BossFightView == null) return;
        controller.BossFightView.Hide();
        controller.BossFightView.SetHudAnimationEnabled(false);
    }

    /// <summary>Says one of these at random.</summary>
    private IEnumerator<Wait> Speak(EnemyPeripheralBossDialogConfiguration[] dialogs)
    {
        if (dialogs.Length == 0) yield break;
        var dialog = controller.dialog!;
        var lines = dialogs[Rng.Range(0, dialogs.Length)].dialogSecuence;
        for (var i = 0; i < lines.Length; i++)
        {
            dialog.SetText(Localization.GetLocalizedString(lines[i]));
            if (i == 0) dialog.Show(); // changing the text would interrupt the opening animation
            yield return Wait.Seconds(configuration.dialogDuration);
        }
        dialog.Hide();
    }

    private void ShowNewHealth(float health, int mode)
    {
        SetHealth(health);
        cinematic = false;
        if (controller.BossFightView == null) return;
        controller.BossFightView.SetHudAnimationEnabled(true);
        controller.BossFightView.SwitchMode(mode);
        controller.BossFightView.Show();
    }

    /// <summary>His units explode one after the other. Those that are blocking tower sites stay.</summary>
    private IEnumerator<Wait> ExplodeUnits()
    {
        isExplodingUnits = true;
        doomedCrawlers.Clear();
        doomedCrawlers.Add(controller.Crawlers);
        for (var i = 0; i < doomedCrawlers.Count; i++)
        {
            var crawler = doomedCrawlers.Get(i);
            if (crawler == null) continue;
            crawler.Explode();
            yield return Wait.Seconds(TimeBetweenExplosions);
        }
        doomedMinions.Clear();
        doomedMinions.Add(controller.Minions);
        for (var i = 0; i < doomedMinions.Count; i++)
        {
            var minion = doomedMinions.Get(i);
            if (minion == null) continue;
            minion.Explode();
            yield return Wait.Seconds(TimeBetweenExplosions);
        }
        yield return Wait.Frame;
        isExplodingUnits = false;
    }
}
