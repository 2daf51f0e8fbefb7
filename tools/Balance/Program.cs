using Dunetrekka.Balance;
using Dunetrekka.LocalCloud;

// Lets some players live for weeks with the game's own services, and prints how its economy treats them:
// dotnet run --project tools/Balance [days] [minutes a day]
const int Players = 9;
var days = args.Length > 0 ? int.Parse(args[0]) : 28;
var timeADay = TimeSpan.FromMinutes(args.Length > 1 ? int.Parse(args[1]) : 40);

var files = new ContentFolder(Path.Combine(AppContext.BaseDirectory, "content"));
var content = new GameContent(files, ConfigurationDocument.Compose(files));

var lives = Enumerable.Range(1, Players).AsParallel().Select(seed => new Life(content, files, seed, days, timeADay)).ToList();
Console.WriteLine($"{Players} players, {days} days, {timeADay.TotalMinutes} minutes a day.");
Report.Print(lives, content);
