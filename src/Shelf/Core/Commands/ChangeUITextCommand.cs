namespace Dunetrekka.Game;

public sealed class ChangeUITextCommand(Label targetTextObject, string targetText) : BaseCommand
{
    protected override void ExecInternal()
    {
        targetTextObject.Text = targetText;
        NotifyComplete();
    }
}
