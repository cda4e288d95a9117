Console.WriteLine("Quellmarch");
