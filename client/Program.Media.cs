using Corvane3.Engine.Packs;
using Corvane3.Engine.Sound;
using Corvane3.Media;
using Corvane3.Media.Synth;

namespace Corvane3;

public sealed partial class Program
{
    /// <summary>None until <see cref="AddMedia"/>.</summary>
    public AudioManager? audio_ { get; private set; }

    /// <summary>Adds the managers of all that is heard and looked at.</summary>
    public void AddMedia(AssetCatalogue assets, Mixer mixer)
    {
        audio_ = ui_.Node.Parent!.Add<AudioManager>();
        audio_.Connect(mixer, new SoundStore(assets, SoundBook.Shared));
        managers.Add(audio_);
        Sounds = audio_;
    }
}
