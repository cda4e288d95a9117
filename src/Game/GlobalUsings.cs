// Names that .NET uses too: here they always mean the game's own.
global using Range = Quellmarch.Foundation.Range;
global using Barrier = Quellmarch.Combat.Barrier;
global using Path = Quellmarch.Battlefield.Lanes.Path;
global using ValueType = Quellmarch.Foundation.Values.ValueType;
