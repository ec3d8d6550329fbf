Console.WriteLine("Glyphmoor");
