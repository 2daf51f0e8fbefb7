using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The fuss about something that the player has never had: a flag is stamped on its card, and light runs over it.</summary>
public sealed class NewRewardShow(Sign flag, Rect streak, ParticleSystem? confetti) : Component
{
    public Sequence GetSequence()
    {
        var way = new Vector2(Object.Rect!.Width, 0);
        return new Sequence()
            .Append(() =>
            {
                Object.Active = true;
                streak.AnchoredPosition = -way;
                if (confetti is null) return;
                confetti.Play();
                AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.ChestNewPart);
            })
            .Append(RevealSteps.Stamp.Scaling(flag))
            .Append(new SequenceData<Vector2>(-way, way, 0.35f, Ease.InOutQuad)
                .GetSequence(start => streak.AnchoredPosition = start, (end, seconds) => streak.TweenAnchoredPosition(end, seconds)));
    }
}
