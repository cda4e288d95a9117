using Quellmarch.Benchmarks;

PoolBenchmark.Run();
