using System.Reflection;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Toolbox;
using Quellmarch.Units;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds things that can't work in a stage although every word is valid: events that never happen, packs that don't exist.</summary>
internal sealed class StoryRules : IComponentCheck
{
    private readonly string content;
    private readonly Dictionary<string, List<Pack>> packs = []; // by file
    private StageParts? latest;

    private StoryRules(string content) => this.content = content;

    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        var story = new StoryRules(content.Folder);
        rules.Add<TriggerValidable>(CheckSettings);
        rules.Add<TriggerEvent>(story.CheckEvent);
        rules.Add<TriggerLogicCampaign>(story.CheckDirector);
        rules.Add<StageWaves>(story.CheckWaves);
        rules.Add<EnemyScouts>((scouts, review) => story.CheckPack(review, scouts.send, 0, Utils.NO_PATH, special: false, "send"));
        rules.Add<BeatenTrigger>(story.CheckAttack);
        rules.Add<TriggerSendPackAction>((action, review) =>
        {
            story.CheckPack(review, action.parameter.pack, action.parameter.packId, action.parameter.pathId, special: false, "parameter");
            story.CheckZone(review, action.parameter.patrolId, "parameter");
        });
        rules.Add<TriggerSendFormationAction>(story.CheckFormation);
        rules.Add<TriggerMissionCompleteObjectiveAction>((action, review) => story.CheckGoal(action.missionType, action.objective, review));
        rules.Add<TriggerObjectiveIndicatorAction>((action, review) =>
        {
            if (action.objective.Length > 0) story.CheckGoal(action.missionType, action.objective, review);
        });
        rules.Add<TriggerEvent>(story.CheckName);
        rules.Add<Spawner>(story.CheckName);
        rules.Add<ControlPoint>(story.CheckName);
        rules.Add<PatrolZoneBehaviourBase>(story.CheckName);
    }

    private static void CheckSettings(TriggerValidable part, ContentReview review)
    {
        var settings = new MissingSettings(review);
        new TriggerFieldsValidator().Validate(settings, part);
        part.Validate(settings);
    }

    // Components of one scene are checked one after the other.
    private StageParts Stage(ContentReview review)
    {
        if (latest?.Trees != review.Trees) latest = new StageParts(review.Trees);
        return latest;
    }

    private void CheckEvent(TriggerEvent e, ContentReview review)
    {
        if (!review.IsScene) return;
        var (stage, name) = (Stage(review), e.GetEventName());
        if (stage.IsKnownToScripts(name)) return;

        var detectors = new List<Trigger>();
        e.Object.GetAllInChildren(detectors, includeInactive: true);
        var others = stage.WhoRefersTo(e.Object).ToList();
        if (detectors.Count == 0 && !others.Exists(static other => other is not (TriggerEnableComponentAction or TriggerActivateObjectAction)))
            review.Report("nothing raises this event");
        var isOn = e.Enabled && e.Object.ActiveSelf && (detectors.Count == 0 || detectors.Exists(static detector => detector.Enabled));
        if (!isOn && !others.Exists(static other =>
            other is not (TriggerEnableComponentAction { enable: false } or TriggerActivateObjectAction { activate: false })))
            review.Report("this event is off, and nothing switches it on");
        var sendsWaves = stage.All<StageWaves>().Any(waves => waves.waves.Exists(wave => wave.name == name));
        var isDirectors = others.Exists(static other => other is TriggerLogicCampaign);
        if (!sendsWaves && !isDirectors && !HasActions(e)) review.Report("nothing follows from this event");
    }

    // The action that switches off one-time events isn't part of the story.
    private static bool HasActions(TriggerEvent e)
    {
        var actions = new List<TriggerAction>();
        e.Object.GetAllInChildren(actions, includeInactive: true);
        return actions.Exists(action => action is not TriggerEnableComponentAction { enable: false } off || off.targetComponent != e);
    }

    private void CheckDirector(TriggerLogicCampaign director, ContentReview review)
    {
        var stage = Stage(review);
        foreach (var method in director.GetType().GetMethods())
            foreach (var answer in method.GetCustomAttributes<TriggerEventHandlerAttribute>())
                if (!stage.All<TriggerEvent>().Any(e => e.IsTrigger(answer.EventName)))
                    review.Report($"there is no event \"{answer.EventName}\", which {method.Name} answers");
        foreach (var (file, field) in new[] { (director.packsFileName, "packsFileName"), (director.packsSpecialFileName, "packsSpecialFileName") })
            if (file.Length > 0 && !File.Exists(PathOf(file))) review.Report($"there is no file \"{file}.xml\"", field);
        foreach (var pack in ReadPacks(director.packsSpecialFileName))
            if (pack.name?.Contains(' ') == false && ReadPacks(director.packsFileName).Exists(other => other.name == pack.name))
                review.Report($"a pack of each file is called \"{pack.name}\"", "packsSpecialFileName");
        if (director.showCreditsAfterComic && director.victoryComic == null)
            review.Report("nobody will see the credits: they come after a comic, and this victory has none", "victoryComic");
        new NameSearch((kind, name) =>
        {
            if (kind == Pack.NameKind && !HasPack(director, name)) review.ReportName(name, $"there is no pack \"{name}\"");
        }, static _ => false).LookThrough(director);
    }

    private void CheckWaves(StageWaves waves, ContentReview review)
    {
        var stage = Stage(review);
        for (var i = 0; i < waves.waves.Count; i++)
        {
            var wave = waves.waves[i];
            if (!stage.All<TriggerEvent>().Any(e => e.IsTrigger(wave.name)) && !stage.IsKnownToScripts(wave.name))
                review.Report($"there is no event \"{wave.name}\"", $"waves[{i}].name");
            for (var s = 0; s < wave.sendings.Count; s++)
            {
                CheckZone(review, wave.sendings[s].Zone, $"waves[{i}].sendings[{s}].to");
                foreach (var order in WaveOrder.Read(wave.sendings[s].orders))
                {
                    var field = $"waves[{i}].sendings[{s}].orders";
                    if (order.Kind == WaveOrder.Formation) CheckFormation(review, order.Name, order.Path, field, field);
                    else if (order.Kind != WaveOrder.Wait)
                        CheckPack(review, order.Name, order.Number, order.Path, order.Kind == WaveOrder.SpecialPack, field);
                }
            }
        }
    }

    /// <summary>The first object with this name must be a zone, or those who are sent there stay where they are.</summary>
    private void CheckZone(ContentReview review, string name, string field)
    {
        var found = Stage(review).All<Component>().FirstOrDefault(part => part.Object.Name == name);
        if (found != null && found.Get<PatrolZoneBehaviourBase>() == null)
            review.Report($"nobody finds the zone \"{name}\", because another object has the same name", field);
    }

    private void CheckPack(ContentReview review, string name, int pack, int path, bool special, string field)
    {
        var stage = Stage(review);
        if (stage.Director is not { } director) return;
        if (name.Length > 0)
        {
            if (!HasPack(director, name)) review.Report($"there is no pack \"{name}\"", field);
        }
        else if (pack >= ReadPacks(special ? director.packsSpecialFileName : director.packsFileName).Count)
            review.Report($"there is no {(special ? "special " : "")}pack {pack}", field);
        CheckPath(review, path, field);
    }

    private bool HasPack(TriggerLogicCampaign director, string name) =>
        ReadPacks(director.packsFileName).Concat(ReadPacks(director.packsSpecialFileName)).Any(pack => pack.name == name);

    private void CheckPath(ContentReview review, int path, string field)
    {
        if (path != Utils.NO_PATH && path >= Stage(review).Paths) review.Report($"there is no path {path}", field);
    }

    private void CheckFormation(TriggerSendFormationAction action, ContentReview review) =>
        CheckFormation(review, action.parameter.formationId, action.parameter.path, "parameter.formationId", "parameter.path");

    private void CheckFormation(ContentReview review, string name, int path, string nameField, string pathField)
    {
        var file = Stage(review).Director is { } director ? director.formationsDefinitionsAsset : null;
        if (name.Length > 0 && (file == null || new SquadDefinitionsJsonProvider(file.Name, file.Text, static _ => { }).GetSquadDefinition(name) == null))
            review.Report($"there is no formation \"{name}\"", nameField);
        CheckPath(review, path, pathField);
    }

    private void CheckGoal(MissionType type, string goal, ContentReview review)
    {
        if (!Stage(review).All<MissionsConfiguration>().Any(goals => goals.GetMissionObjectiveData(type, goal) != null))
            review.Report($"there is no goal \"{goal}\"", "objective");
    }

    private void CheckAttack(BeatenTrigger trigger, ContentReview review)
    {
        if (!Stage(review).All<StageWaves>().Any(waves => waves.waves.Exists(wave => wave.name == trigger.wave)))
            review.Report($"nobody is sent by \"{trigger.wave}\"", "wave");
    }

    /// <summary>Stages call these by name, so a second one with the same name is always a mistake.</summary>
    private void CheckName<T>(T part, ContentReview review) where T : Component
    {
        if (!review.IsScene || Stage(review) is not { Director: not null } stage) return;
        var name = part.Object.Name;
        if (stage.All<T>().First(other => other.Object.Name == name) != part) review.Report($"another {typeof(T).Name} is called \"{name}\" too");
    }

    private List<Pack> ReadPacks(string name)
    {
        if (name.Length == 0 || !File.Exists(PathOf(name))) return [];
        if (!packs.TryGetValue(name, out var read)) packs[name] = read = new PacksXMLParser(name, static _ => { }).Parse(File.ReadAllText(PathOf(name)));
        return read;
    }

    private string PathOf(string packs) => System.IO.Path.Combine(content, packs + ".xml");

    private sealed class MissingSettings(ContentReview review) : TriggerValidationContext
    {
        public void Validated(string name, bool valid)
        {
            if (!valid) review.Report($"{name} not configured.");
        }
    }
}
