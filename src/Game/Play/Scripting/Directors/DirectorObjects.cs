namespace Quellmarch.Scripting;

[Living]
public static class DirectorObjects
{
    extension(UniqueGameObjects)
    {
        public static TriggerLogic? GetTriggerLogic() => TriggerLogic.Current;
    }
}
