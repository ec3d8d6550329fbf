-- Ratcatcher below Stairs
local s = GetID()

function s.isFiend(m) return m:IsRace(RACE_FIEND) end

function s.revive(e, p)
  if Duel.SpecialSummon(e:GetTargets(), p) > 0 then aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON, aux.NOT(s.isFiend)) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 2, 2)
  c:EnableReviveLimit()
  local revives = aux.Revives(s.isFiend)
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1, cost = aux.Both(revives.target, aux.DiscardCost()), target = false, operation = s.revive,
  }, revives))
  local scapegoat = aux.TributeCost(aux.AND(Card.IsFaceup, s.isFiend))
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_REPLACES_DESTRUCTION, desc = TEXT_REPLACE_DESTRUCTION, ask = ASK_YES_NO, condition = scapegoat.can, operation = scapegoat.act,
  })
end
