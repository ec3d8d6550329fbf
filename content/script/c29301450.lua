-- Night Porter of the Halt
local s = GetID()

function s.banish(e, p)
  if Duel.Banish(e:GetTargets()) == 0 then return end
  Duel.RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK_DIRECTLY, targetRange = {LOCATION_MZONE, 0}, reset = RESET_PHASE + PHASE_END}, p)
end

function s.canLeave(m) return m:IsFaceup() and m:IsCanBeEffectTarget() and m:IsAbleToRemove() and not m:IsToken() end
function s.hasPair(_, p) return Duel.Has(s.canLeave, p, LOCATION_MZONE) and Duel.Has(s.canLeave, p, LOCATION_MZONE, LOCATION_MZONE, 2) end

function s.choosePair(e, p)
  local own = Duel.Select(SELECT_BANISH, p, s.canLeave, LOCATION_MZONE, 0)
  e:AddTargets(own:Add(Duel.Select(SELECT_BANISH, p, s.canLeave, LOCATION_MZONE, LOCATION_MZONE, 1, 1, own)), Card.IsFaceup)
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 1, operation = s.banish,
  }, aux.Banishes(nil, 0, LOCATION_ONFIELD | LOCATION_GRAVE)))
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, desc = 1, count = 1, key = 2, category = CATEGORY_BANISH, condition = aux.AnswersOpponent(),
    possible = s.hasPair, target = s.choosePair,
    operation = function(e, p) aux.BanishUntil(p, e:GetTargets()) end,
  })
end
