Console.WriteLine("The game has no window yet; ./test.sh runs what there is.");
