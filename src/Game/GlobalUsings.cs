// Names that .NET uses too: here they always mean the game's own.
global using Range = Quellmarch.Foundation.Range;
global using ValueType = Quellmarch.Foundation.ValueType;
