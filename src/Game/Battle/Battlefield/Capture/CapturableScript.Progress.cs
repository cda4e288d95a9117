namespace Quellmarch.Battlefield;

// Which units are in the area, and how they change the progress.
public sealed partial class CapturableScript
{
    private const float NoWeight = 0.001f;
    private const float RivalsWeight = -1; // the progress of a different player has to be removed first

    private readonly Accumulator checkForUnitsCooldown = new() { total = 0.5f };
    private readonly Range searchRange = new();
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParameters = new();
    private readonly List<TargetableBehaviour> targets = [];
    private readonly List<TargetableBehaviour> targetsInRange = []; // those of the only player present
    private bool multiplePlayersInRange;
    private bool capturePlayerHasUnitsInRange;
    private float playerCaptureWeight;

    /// <summary>The progress that the present units add within this time, in seconds of capture.</summary>
    public float GetTimeUnitAdded(float seconds) => GetCaptureRate(playerCaptureWeight) * seconds;

    /// <summary>Whether rivals are alone in the area, and remove the progress.</summary>
    public bool IsUndone =>
        capturable && PlayerHasCapture() && playerCaptureWeight < 0 && targetsInRange.Exists(static rival => rival != null && rival.IsAlive());

    public bool IsPlayerExcluded(string player) => excludedPlayers.Contains(player);

    protected override void OnPhysicsStep()
    {
        checkForUnitsCooldown.Increase(Time.Delta);
        if (!capturable) return;
        var hadUnitsInRange = capturePlayerHasUnitsInRange;
        if (checkForUnitsCooldown.IsFull())
        {
            FindUnits();
            checkForUnitsCooldown.Reset();
        }
        if (unloadCapture) UpdateUnloading();
        else UpdateKeeping(hadUnitsInRange);
    }

    private void CreateSearch()
    {
        targetSearcher.Init();
        searcherParameters.transform = Transform;
        searcherParameters._targetPlayersFlags = PlayerFlags.All;
        searcherParameters.movementTargetType = MovementSpaceType.All;
        searcherParameters.checkInsideVision = false;
        searcherParameters.ignoreBarriers = true;
        searcherParameters.ignoreCanBeTarget = true;
    }

    private void FindUnits()
    {
        CollectCandidates();
        multiplePlayersInRange = capturePlayerHasUnitsInRange = false;
        targetsInRange.Clear();
        playerCaptureWeight = 0;
        string? firstPlayer = null;
        foreach (var target in targets)
        {
            var weight = target.GetCaptureWeight();
            if (MathF.Abs(weight) < NoWeight || fixedTargets.Count == 0 && IsPlayerExcluded(target.playerName)) continue;
            if (target.health != null) playerCaptureWeight += weight;
            if (target.playerName == capturePlayer) capturePlayerHasUnitsInRange = true;
            firstPlayer ??= target.playerName;
            if (target.playerName != firstPlayer)
            {
                multiplePlayersInRange = true;
                return;
            }
            targetsInRange.Add(target);
        }
        if (!PlayerHasCapture()) capturePlayer = firstPlayer;
        else if (capturePlayer != firstPlayer) playerCaptureWeight = RivalsWeight;
    }

    private void CollectCandidates()
    {
        targets.Clear();
        searchRange.maxRange = range;
        var place = Transform.Position.ToVector2();
        if (fixedTargets.Count == 0) targetSearcher.CollectValidTargets(searcherParameters, searchRange, place, targets);
        foreach (var target in fixedTargets)
            if (targetSearcher.ValidateTarget(searcherParameters, searchRange, place, target)) targets.Add(target);
    }

    private float GetCaptureRate(float weight)
    {
        weight = Math.Min(weight, maxCapturingUnits);
        return weight == 1 ? 1 : maxCaptureCooldown / (maxCaptureCooldown - weight * (maxCaptureCooldown - minCaptureCooldown) / maxCapturingUnits);
    }

    private bool CanStart => !multiplePlayersInRange && targetsInRange.Count > 0 && !string.IsNullOrEmpty(capturePlayer) && capturePlayer != currentPlayer;

    private void UpdateUnloading()
    {
        if (!isCapturing)
        {
            if (!CanStart) return;
            StartCapturing();
            EventOnStartCapturing.Raise(this);
            return;
        }
        if (multiplePlayersInRange) return;
        if (playerCaptureWeight > 0) captureCooldown.Increase(GetTimeUnitAdded(Time.Delta));
        else captureCooldown.Decrease(unloadCaptureSpeed * Time.Delta);

        if (captureCooldown.IsFull()) Capture(capturePlayer!);
        else if (captureCooldown.IsEmpty()) LoseCapture(tell: true);
    }

    private void UpdateKeeping(bool hadUnitsInRange)
    {
        if (!isCapturing)
        {
            if (CanStart) StartCapturing();
            return;
        }
        if (!multiplePlayersInRange)
        {
            if (playerCaptureWeight > 0) captureCooldown.Increase(GetTimeUnitAdded(Time.Delta));
            else if (CanStart) captureCooldown.Decrease(GetTimeUnitAdded(Time.Delta));

            if (captureCooldown.IsFull()) Capture(capturePlayer!);
            else if (captureCooldown.IsEmpty()) LoseCapture(tell: false);
        }
        if (capturePlayerHasUnitsInRange == hadUnitsInRange) return;
        (capturePlayerHasUnitsInRange ? EventOnStartCapturing : EventOnStopCapturing).Raise(this);
    }

    private void LoseCapture(bool tell)
    {
        StopCapturing();
        if (tell) EventOnStopCapturing.Raise(this);
        captureLostSound.Play(Transform);
    }
}
