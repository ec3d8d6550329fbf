-- Fetterless Stampede
local s = GetID()

function s.isFetterless(m) return m:IsMonster() and m:IsSetCard(0x130) end
function s.isLoose(m) return m:IsFaceup() and s.isFetterless(m) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, target = aux.TargetPair(s.isLoose, nil, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_DESTROYED, EVENT_DISCARDED}, desc = 1, count = 1, key = 1,
  }, aux.Summons(s.isFetterless, LOCATION_DECK)))
end
