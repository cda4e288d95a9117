using Quellmarch.Benchmarks;

PoolBenchmark.Run();
SpriteBenchmark.Run();
GroundBenchmark.Run();
