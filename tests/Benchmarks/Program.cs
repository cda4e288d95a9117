using Quellmarch.Benchmarks;

GroundBenchmark.Run();
