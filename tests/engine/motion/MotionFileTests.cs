using Corvane3.Engine.Motion;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Corvane3.Tests.Engine.Views;

namespace Corvane3.Tests.Engine.Motion;

public sealed class MotionFileTests
{
    [Fact]
    public void Views_describe_clips_states_timelines_and_particles()
    {
        using var views = new TestViews(("effect", """
            <node name="Effect" space="true">
              <Director atEnd="Hold">
                <Timeline>
                  <SwitchTrack name="Light" target="Dust"><TimelineClip start="0.5" length="1" displayName="Shine"/></SwitchTrack>
                  <KeyTrack target="Card">
                    <KeyClip length="1"><MotionClip><MotionCurve property="Position.Y" curve="0:0 1:4"/></MotionClip></KeyClip>
                  </KeyTrack>
                  <TimelineTrack><TestKind start="0.25"/></TimelineTrack>
                </Timeline>
              </Director>
              <node name="Dust" space="true">
                <ParticleSystem preset="Burst" duration="1" life="0.5 1" startColor="$brass 50%" colorOverLife="$brass $brass 0%"
                    velocity="0 1 0" destroysWhenOver="false">
                  <ParticleBurst time="0.1" min="3" max="3"/>
                  <ParticleBurst time="0.2" min="4" max="4"/>
                </ParticleSystem>
              </node>
              <node name="Card" space="true">
                <Animator>
                  <AnimatorController><AnimatorLayer>
                    <AnimatorState name="Idle"><AnimatorTransition to="Hit" on="Hit" seconds="0.1"/></AnimatorState>
                    <AnimatorState name="Hit"><MotionClip loops="true"><MotionCurve property="Angles.Z" curve="0:0 1:90"/>
                        <MotionEvent time="0.5" method="Hear" argument="x"/></MotionClip></AnimatorState>
                  </AnimatorLayer></AnimatorController>
                </Animator>
              </node>
            </node>
            """));
        var first = views.Library.Make("effect", views.Scene.Tree.Root);
        var second = views.Library.Make("effect", views.Scene.Tree.Root);
        views.Scene.Frame(0);
        Assert.False(first.Find("Dust")!.Active);
        views.Scene.Loop.Advance(0.75);
        var (card, particles) = (first.Find("Card")!, first.Find("Dust")!.Get<ParticleSystem>()!);
        Assert.Equal(3, card.Transform.Position.Y, 3);
        Assert.Equal((3 + 4, new FloatRange(0.5f, 1), 0.5f), (particles.Particles.Length, particles.Life, particles.StartColor.A));
        Assert.Equal((0.5, 1), (first.Get<Director>()!.TimeOf("Shine"), TestKind.Played(first)));
        Assert.True(card.Get<Animator>()!.SetTrigger("Hit"));
        // Clips are shared, what a component holds in a list of its own is not.
        Assert.Same(first.Get<Director>()!.Timeline, second.Get<Director>()!.Timeline);
        Assert.NotSame(particles.Bursts, second.Find("Dust")!.Get<ParticleSystem>()!.Bursts);
    }

    [Fact]
    public void What_cannot_be_is_an_error_with_file_and_line()
    {
        using var views = new TestViews(("effect", """
            <node>
              <Director><Timeline>
                <Trick/>
                <TimelineTrack nmae="x"><MotionCurve curve="1:0 0:0"/></TimelineTrack>
              </Timeline></Director>
            </node>
            """));
        var problem = Assert.Throws<ViewException>(() => views.Library.Template("effect")).Message.Split('\n');
        Assert.Equal(["effect.xml:3", "effect.xml:4", "effect.xml:4", "effect.xml:4"], problem.Select(line => line[..12]));
    }

    /// <summary>A kind of clip that the engine does not know.</summary>
    public sealed class TestKind : TimelineClip
    {
        public static int Played(Node node) => node.Find("Played") is null ? 0 : 1;

        protected internal override ClipPlayer Play(Director director, TimelineTrack track) => new Player(director.Node);

        private sealed class Player(Node node) : ClipPlayer
        {
            protected internal override void OnStart() => _ = new Node("Played", node);
        }
    }
}
