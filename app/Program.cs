Console.WriteLine("Skarnel");
