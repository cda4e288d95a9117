namespace Quellmarch.Foundation;

public static class ArrayExtensions
{
    /// <summary>The value of a level: element <paramref name="index"/>, or the last one for levels past the end.</summary>
    public static T? GetItemOrLast<T>(this T[] array, int index)
    {
        if (array.Length == 0) return default;
        return index < array.Length ? array[index] : array[^1];
    }

    public static T[] SubArray<T>(this T[] array, int index, int length) => array.AsSpan(index, length).ToArray();

    public static T? Random<T>(this T[] array) => array.Length == 0 ? default : array[Rng.Range(0, array.Length)];
}
