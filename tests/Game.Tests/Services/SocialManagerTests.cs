using Dunetrekka.Game.Tests.Backend;

namespace Dunetrekka.Game.Tests.Services;

public class SocialManagerTests
{
    [Theory]
    [InlineData("sign-in works, menu, menu, reload, menu", 1)]
    [InlineData("menu, sign-in works, menu", 1)]
    [InlineData("sign-in works", 0)]
    [InlineData("menu, sign-in fails, reload, menu", 0)]
    [InlineData("sign-in works, menu, new profile, menu, menu", 2)]
    public void The_profile_hears_of_the_player_once_after_sign_in_and_menu(string events, int expected)
    {
        using var run = new TestRun();
        _ = new FakeServices();
        var sent = 0;
        var services = new SlowServices();
        App.Log.Written += (_, text) => sent += text == "TrySendSocialData _isLoginSuccess: True, _isAlreadySendData False" ? 1 : 0;
        CoreData.BasicUserProgress = new(new());
        var manager = SocialManager.Instance;
        manager.GameServices = services;
        manager.Init();

        foreach (var step in events.Split(", "))
        {
            if (step == "menu") manager.TrySendSocialDataFromMenu();
            else if (step == "reload") manager.Init();
            else if (step == "new profile") manager.DropSendDataState();
            else services.Answer(step == "sign-in works");
        }
        Assert.Equal(expected, sent);
    }

    sealed class SlowServices : IGameServices
    {
        Action<bool, string>? answered;

        public bool IsAuthenticated { get; private set; }

        public string UserID => "17";

        public string Username => "Rusty";

        public void Authenticate(Action<bool, string> answered) => this.answered = answered;

        public void Answer(bool isSuccess)
        {
            IsAuthenticated = isSuccess;
            var asked = answered;
            answered = null;
            asked!(isSuccess, "");
        }
    }
}
