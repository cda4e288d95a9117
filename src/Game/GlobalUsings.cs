// Nearly every file of the game needs these.
global using System.Numerics;
global using Quellmarch.Engine;
global using Quellmarch.Foundation;

// Names that .NET uses too: here they always mean the game's own.
global using Range = Quellmarch.Foundation.Range;
global using ValueType = Quellmarch.Foundation.ValueType;
