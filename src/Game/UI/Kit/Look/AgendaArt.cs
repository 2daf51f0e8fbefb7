namespace Dunetrekka.Game;

/// <summary>The pictures of the daily tasks.</summary>
static class AgendaArt
{
    public static Sprite SmallGift => App.Assets.Sprite("ui/tasks/gift_small");
    public static Sprite BigGift => App.Assets.Sprite("ui/tasks/gift_big");

    public static Sprite IconOf(TaskTypes type) => Art.Icon(type switch
    {
        TaskTypes.EnterGame => "home",
        TaskTypes.FullHealth => "cargo",
        TaskTypes.TimeMission => "timer",
        TaskTypes.TestDrive => "speedometer",
        _ => "flag",
    });
}
