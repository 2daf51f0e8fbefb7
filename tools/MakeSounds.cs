#:project Studio/Studio.csproj
#:property PublishAot=false

// Makes the effects of content/sounds from struck wood, bells and puffs of air, and measures them: dotnet run tools/MakeSounds.cs
using Dunetrekka.Studio;

return Report.Print(EffectMaker.Make("content/sounds", pictures: "artifacts/sounds")) ? 0 : 1;
