using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The screens of the ads, the store and the support.</summary>
static class ServiceExhibits
{
    public static void Ad(int number) => Show(() => new PracticeAdScreen(AdCartoon.Make(number), pays: true).Show());

    public static void Store() => Show(() => new PracticeStoreScreen(
        App.Assets.Sprite("ui/rewards/crystals_large"), "Bucket of crystals", "$4.99", answer: _ => { }).Show());

    public static void Questions() => Show(() =>
    {
        Support().ShowFAQ();
        App.Scenes.FindAll<Accordion>().ElementAt(1).Get<CustomButton>()!.Clicked!();
    });

    public static void Message() => Show(() =>
    {
        Support().ShowConversation("The connection is lost.");
        App.Scenes.FindAll<TextInput>().Single(field => field.Object.Name == "Text").Text =
            "My rover lost a wheel on the second hill, and the wheel went on to win the race without me. I would like to know "
            + "who gets the stars. <b>Please</b> tell it to come home.";
    });

    static SupportChatSDK Support() => SDKManager.Instance.GetSDKAnyway<SupportChatSDK>()!;

    static void Show(Action open)
    {
        Stand.MakeLandscape();
        App.Scenes.Active.Create("UIManager").Add<UIManager>();
        open();
    }
}
