namespace Dunetrekka.Game.Tests.Menu;

public class ConsentTests
{
    [Fact]
    public void Only_the_button_gets_a_new_player_past_the_consent()
    {
        using var run = new TestRun();
        var accepted = 0;
        var window = (GDPRWindow)UIManager.Instance.OpenWindow(UiWindows.GDPR)!;
        window.OnGDPRAccepted += () => accepted++;
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Escape);
        run.Host.StepSeconds(1);
        Assert.Equal((0, true), (accepted, window.IsActive));

        run.Host.Click(window.Object.GetAllBelow<CustomButton>().Single(button => button.IsRunning).Object.Rect!.WorldCenter);
        run.Host.StepSeconds(1);
        Assert.Equal((1, false), (accepted, window.Object.Active));
    }

    [Fact]
    public void The_privacy_policy_has_a_button_once_there_is_a_page()
    {
        using var run = new TestRun();
        Addresses.Current = Addresses.Current with { PrivacyPolicy = "https://example.org/privacy" };
        var window = UIManager.Instance.OpenWindow(UiWindows.GDPR)!;
        run.Host.StepSeconds(1);
        Click(run, window, "Privacy policy");

        Assert.Equal(["https://example.org/privacy"], run.Host.OpenedLinks.Select(link => link.ToString()));
    }

    [Fact]
    public void Withdrawing_takes_two_answers_and_begins_with_the_first_one_on_every_opening()
    {
        using var run = new TestRun();
        TextPresets.ApplyLocalization(null, """
            { "yes": "Yes", "no": "No", "gdpr_want": "Delete", "gdpr_dont_want": "Keep", "gdpr_label": "", "gdpr_text": "",
              "gdpr_delete_profile_header": "", "gdpr_delete_profile_description": "" }
            """);
        for (var opening = 0; opening < 2; opening++)
        {
            var window = UIManager.Instance.OpenWindow(UiWindows.WithdrawConsent)!;
            run.Host.StepSeconds(1);
            Click(run, window, "No");
            run.Host.StepSeconds(1);
            Click(run, window, "Keep");
            run.Host.StepSeconds(1);
            Assert.False(window.Object.Active);
        }
    }

    static void Click(TestRun run, Component window, string text) =>
        run.Host.Click(window.Object.GetAllBelow<CustomButton>().Single(button => button.Text == text && button.IsRunning).Object.Rect!.WorldCenter);
}
