-- Umbravoke Prompter
local s = GetID()

function s.isStuck(m) return aux.FoeOf(m) ~= nil and m:IsAttribute(ATTRIBUTE_DARK) and m:IsRace(RACE_SPELL_CASTER) end

function s.prompt(_, p)
  for m in Duel.Find(s.isStuck, p, LOCATION_MZONE):Each() do
    aux.Change(m, EFFECT_ADD_ATTACK, 2000, RESET_BATTLE)
    aux.Change(m, EFFECT_ADD_DEFENSE, 2000, RESET_BATTLE)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, cost = aux.DiscardCost()})
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = TEXT_ALWAYS_ASK}, aux.Searches(aux.IsIldreth)))
  c:RegisterEffect(Effect.Quick{
    event = EVENT_DAMAGE_CALCULATING, range = LOCATION_HAND | LOCATION_MZONE, desc = 1, damageStep = true,
    condition = aux.Exists(s.isStuck, LOCATION_MZONE), cost = aux.SendSelf, operation = s.prompt,
  })
end
