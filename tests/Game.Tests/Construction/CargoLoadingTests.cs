namespace Dunetrekka.Game.Tests.Construction;

public class CargoLoadingTests
{
    [Fact]
    public void The_first_rover_can_take_the_cargo_of_every_mission()
    {
        using var run = RunningGame.Start().EnterMenu();
        var first = CoreData.BasicUserProgress!.Garage_1.Where(part => !part.ID.StartsWith("part_package")).ToList();
        Assert.All(GameMissionsManager.Instance.GetAllItemsID(), id =>
        {
            var packages = GameMissionsManager.Instance.GetGameItemByID(id).PartPackagesIDs;
            var loaded = CargoLoading.Load(first, packages);
            Assert.Equal(packages.Order(), loaded.Skip(first.Count).Select(part => part.ID).Order());

            var rover = RoverDesigns.Open(loaded);
            Assert.All(rover, part => Assert.NotEmpty(part.NearElementsNames));
            Assert.DoesNotContain(rover, part => rover.Exists(other => other != part && other.Area.Overlaps(part.Area)));
        });
    }
}
