#:project Studio/Studio.csproj
#:property PublishAot=false

// Plays the scores of content/music into content/sounds/music, and measures them: dotnet run tools/MakeMusic.cs [names]
using Dunetrekka.Studio;

var scores = Directory.GetFiles("content/music", "*.json").Order()
    .Where(score => args.Length == 0 || args.Contains(Path.GetFileNameWithoutExtension(score)));
var reports = scores.AsParallel().AsOrdered().WithDegreeOfParallelism(3)
    .Select(score => MusicMaker.Make(score, "content/sounds/music", pictures: "artifacts/music"));
return Report.Print([.. reports]) ? 0 : 1;
