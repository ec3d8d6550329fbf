-- Lion on the Weathervane
local s, id = GetID()

function s.turn(e, p)
  if not e:IsRelated(e:GetHandler()) then return end
  local isRaised = Duel.SelectOption(p, aux.Stringid(id, 1), aux.Stringid(id, 0)) == 2
  aux.Change(e:GetHandler(), EFFECT_ADD_LEVEL, isRaised and 2 or -2, RESET_LEAVE)
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    desc = 3, event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO), count = 1, key = 1, operation = s.turn,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, desc = 2, count = 1, key = 2,
    condition = function() return c:IsReason(REASON_SYNCHRO) end,
  }, aux.Searches(function(m) return m:IsMonster() and m:IsDefenseBelow(600) end)))
end
