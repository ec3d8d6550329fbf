-- Creedmark Abbess, Twice Veiled
local s, id = GetID()

function s.bless(_, p)
  if aux.Change(Duel.Find(Card.IsFaceup, p, LOCATION_MZONE), EFFECT_ADD_ATTACK, 500, {RESET_PHASE + PHASE_END, 2}) == 0 then return end
  if Duel.Has(aux.AND(aux.CanBeNegated, aux.CanBeReached), p, 0, LOCATION_ONFIELD) and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then
    aux.Change(Duel.Select(SELECT_NEGATE, p, aux.CanBeNegated, 0, LOCATION_ONFIELD):First(), EFFECT_NEGATED)
  end
end

function s.isNovice(m) return m:IsMonster() and (m:IsSetCard(0x145) or m:IsLevel(4) and m:IsRace(RACE_SPELL_CASTER)) end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, category = CATEGORY_NEGATE, operation = s.bless})
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, condition = aux.EndsTurnOfArrival,
  }, aux.Summons(s.isNovice, LOCATION_HAND | LOCATION_DECK)))
end
