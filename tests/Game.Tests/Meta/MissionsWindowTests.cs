namespace Dunetrekka.Game.Tests;

public class MissionsWindowTests
{
    [Fact]
    public void Closed_missions_tell_what_opens_them()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.Press("Mission 2 · Toadstool Lane");
        run.Host.StepSeconds(1);
        Assert.Equal("Finish the mission before this one first", AnswerOf("l1_m3"));
        Assert.Equal($"Stars needed: {PlanetOf("l1_m1").OpenFarmingStars}", AnswerOf("l1_el"));
        run.Host.Click(Thing("l2").WorldCenter);
        run.Host.StepSeconds(1);
        Assert.Equal($"Collect this planet on the star road at {PlanetOf("l2_m1").StarsForOpen} stars", AnswerOf("l2_m1"));

        string AnswerOf(string mission)
        {
            run.Host.Click(Thing(mission).WorldCenter);
            return App.Scenes.FindAll<Bubble>().Single().Text;
        }

        static GameLocationDataItem PlanetOf(string mission) => GameLocationsManager.Instance.GetLocationByMissionID(mission)!;

        static Rect Thing(string name) => App.Scenes.FindAll<Rect>().Last(rect => rect.Object.Name == name);
    }
}
