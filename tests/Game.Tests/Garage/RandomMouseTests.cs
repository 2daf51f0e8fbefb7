using System.Numerics;
using static Dunetrekka.Game.Tests.Garage.Building;

namespace Dunetrekka.Game.Tests.Garage;

/// <summary>A mouse that presses, drags and lets go anywhere, and seldom waits for a motion to end.</summary>
public class RandomMouseTests
{
    static RoverConstructorScreen Menu => UIManager.Instance.RoverConstructorScreen;

    [Fact]
    public void Whatever_the_mouse_does_the_rover_stays_whole_and_is_the_one_that_was_saved()
    {
        using var run = InGarage();
        var random = new Random(13);
        foreach (var part in RoverPartsManager.Instance.GetAllItemsID().Select(RoverPartsManager.Instance.GetGameItemByID))
        {
            if (RoverPartsManager.IsPackage(part)) continue;
            Progress.RoverParts.Value[part.ID] = new(part, level: 0, count: 3, extra: false);
            Progress.SeemedParts.Value.Add(part.ID);
        }
        run.Host.Step();

        for (var round = 0; round < 60; round++)
        {
            Menu.SetConstructorScreenState(ConstructorScreenStateType.Parts);
            for (var i = 0; i < 8; i++) Act();
            run.Host.Step(2);
            UIManager.Instance.CloseAllWindows();
            run.Host.StepSeconds(1.2);
            AssertWhole();
        }

        void Act()
        {
            switch (random.Next(20))
            {
                case < 7:
                    var item = Any([.. Menu.ScrollPartsViews.Values]);
                    Menu.StartRoutine(Menu.DelayedScroll(item));
                    Drag(item.PartImageRect);
                    break;
                case < 11: Drag(OnPart()); break;
                case < 15: run.Host.Click(OnPart()); break;
                case 15: Drag(Menu.Object.GetBelow<TaskPartMoverUI>()!.PartImageRect); break;
                case 16: Drag(InLists()); break;
                case 17: run.Host.Click(InLists()); break;
                case 18 when random.Next(10) == 0: Constructor.DeleteRoverConstruction(); break;
            }
            run.Host.Step(random.Next(4) == 0 ? 30 : random.Next(4));
            UIManager.Instance.CloseAllWindows();
        }

        void Drag(Vector2 from)
        {
            var place = from;
            App.Input.SetPointer(Pointer.LeftButton, place, true);
            run.Host.Step();
            for (var moves = random.Next(1, 5); moves > 0; moves--)
            {
                place = random.Next(8) == 0 ? InLists() : OnScreen(Between(-5.5f, 5.5f), Between(-3, 3));
                App.Input.SetPointer(Pointer.LeftButton, place, true);
                run.Host.Step(random.Next(8));
                Disturb(place);
            }
            App.Input.SetPointer(Pointer.LeftButton, place, false);
            App.Input.SetPointer(Pointer.RightButton, place, false);
            run.Host.Step(random.Next(2));
        }

        void Disturb(Vector2 place)
        {
            switch (random.Next(60))
            {
                case 0: run.Host.Focus(false); run.Host.Step(); run.Host.Focus(true); break;
                case 1: run.Host.Pause(true); run.Host.Pause(false); break;
                case 2: App.Screen.Resize(new(random.Next(1100, 2600), random.Next(800, 1200))); break;
                case 3: App.Input.SetPointer(Pointer.RightButton, place, true); break;
                case 4: App.Input.AddScroll(new(0, Between(-3, 3))); break;
                case 5: UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame); break;
                case 6: run.Host.Press(Key.Enter); break;
            }
        }

        float Between(float from, float to) => float.Lerp(from, to, random.NextSingle());
        T Any<T>(IReadOnlyList<T> all) => all[random.Next(all.Count)];
        Vector2 InLists() => App.Screen.Size * new Vector2(Between(0.02f, 0.2f), Between(0.05f, 0.8f));

        Vector2 OnPart()
        {
            var area = Any(Constructor.Elements).Area;
            return OnScreen(Between(area.Min.X, area.Max.X), Between(area.Min.Y, area.Max.Y));
        }
    }

    static void AssertWhole()
    {
        var parts = Constructor.Elements;
        Assert.Equal((null, false), (Constructor.DraggableElement, Constructor.IsSomePartsRotateOrMoving));
        Assert.Null(UIManager.Instance.EffectsLayer.Object.Find("Carried"));
        Assert.Equal(parts, Constructor.Object.GetAllBelow<RoverModelElement>());
        var cockpit = Assert.Single(parts, part => RoverPartsManager.IsCockpit(part.PartDataItem));

        var saved = RoverDesigns.Open(DesignRepair.Mend(Progress.Garage_1));
        Assert.Equal(saved.Select(Describe), parts.Select(part => Describe(part.ToData())));
        var connected = RoverConstructor.GetAllConnectedElements(cockpit, part => part.Neighbours);
        Assert.All(parts, part =>
        {
            Assert.DoesNotContain(parts, other => other != part && other.Area.Overlaps(part.Area));
            Assert.Equal((!connected.Contains(part), 0, false), (part.IsDisconnected, part.CrossingCount, part.IsUnwanted));
            Assert.Equal((Vector2.One, default), (part.ModelContainer.LocalScale, part.Push));
            Assert.True(part.IsDisconnected || part.ModelSprites.All(picture => picture.Shader is null), $"{part.ElementName} is still marked.");
        });
        Assert.All(Menu.ScrollPartsViews, item =>
        {
            var isUsedUp = item.Value.UiImagePart.Color.A < 1;
            var left = 3 - parts.Count(part => part.ID == item.Key);
            Assert.Equal((Math.Max(left, 0), left <= 0), (item.Value.Count, isUsedUp));
        });
        Assert.Equal(parts.Count(part => RoverPartsManager.IsPackage(part.PartDataItem)),
            Menu.Object.GetAllBelow<TaskPartMoverUI>().Count(item => !item.IsAvailable));

        static string Describe(RoverDataModelElement part) =>
            $"{part.ElementName} {part.Position + Vector2.Zero} {part.Rotation}: {string.Join(' ', part.NearElementsNames.Order())}";
    }
}
