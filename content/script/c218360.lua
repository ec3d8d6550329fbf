-- The Ice Holds, Probably
local s = GetID()

function s.isHeavy(m) return m:IsFaceup() and m:IsAttackAbove(2500) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED},
    range = LOCATION_SZONE, must = true, category = CATEGORY_DESTROY, filter = s.isHeavy,
    operation = function(e, p)
      if Duel.TossDice(p, 1) == 1 then Duel.Destroy(e:GetEventCards():Filter(Card.IsLocation, LOCATION_MZONE):Filter(s.isHeavy)) end
    end,
  })
end
